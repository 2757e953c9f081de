/*
 * Reports a filter choice to analytics. It goes on only for exactly one value, chosen on the
 * calendar screen, whose prefix is known; otherwise it returns silently.
 */
import { log, logEvents } from '@/core/analytics'
import { navigationRef, ROUTES } from '@/core/navigation'

const EMPLOYEES = 'employees___'

const filterTypes = [
  ['team___', 'team'],
  ['location___', 'workplace'],
  [EMPLOYEES, 'employee'],
] as const

/** Only the calendar's filters are of interest so far. */
export function logFilter(values: readonly string[]) {
  const [value, ...others] = values
  if (value === undefined || others.length > 0) return
  if (!navigationRef.isReady() || navigationRef.getCurrentRoute()?.name !== ROUTES.calendarScreen) return

  // "location___7" gives "workplace"; "employees___active" gives "employee", with "active" sent as
  // its status.
  const filterType = filterTypes.find(([prefix]) => value.startsWith(prefix))?.[1]
  if (!filterType) return
  log(logEvents.filterBy, {
    section: 'Calendar',
    filter_type: filterType,
    ...(filterType === 'employee' && { employee_status: value.slice(EMPLOYEES.length) }),
  })
}
