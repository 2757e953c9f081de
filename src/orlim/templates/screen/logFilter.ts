import { log, logEvents } from '@/core/analytics'
import { navigationRef, ROUTES } from '@/core/navigation'

const filterTypes = { team: 'team', location: 'workplace', employees: 'employee' } as const

const isKnownCategory = (category: string): category is keyof typeof filterTypes => category in filterTypes

/** Only the calendar's filters are of interest so far. */
export function logFilter(values: readonly string[]) {
  if (!navigationRef.isReady() || navigationRef.getCurrentRoute()?.name !== ROUTES.calendarScreen) return
  const [value, ...others] = values
  if (value === undefined || others.length > 0) return

  const [category = '', filter] = value.split('___')
  if (filter === undefined || !isKnownCategory(category)) return
  log(logEvents.filterBy, {
    section: 'Calendar',
    filter_type: filterTypes[category],
    ...(category === 'employees' && { employee_status: filter }),
  })
}
