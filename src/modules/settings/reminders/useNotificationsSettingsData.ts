import { dateToBackendString, getTodayDateTime } from '@/core/dates'
import { useAsyncData } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { promptNotificationPermission } from '@/session/push'
import { useCanSeeAttendanceWidget, useHasMobileClockInEnabled } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { scheduleDistributionStore, workScheduleStore } from '@/data/stores/attendance'
import { notifierStore, userPreferencesStore } from '@/data/stores/notifications'

export interface NotifierCategory {
  identifier: string
  title: string
}

export const PUSH = { filters: { channel: 'push' } }

const today = () => dateToBackendString(getTodayDateTime())

async function load(employeeId: number | undefined) {
  const answers = await Promise.allSettled([
    notifierStore().fetch({ data: PUSH }),
    userPreferencesStore().fetch({ data: PUSH }),
    workScheduleStore().fetch(),
    scheduleDistributionStore().fetch({
      data: { employee_id: employeeId, date: today() },
      remove: false, // the clock-in widget has other days there
    }),
    promptNotificationPermission(),
  ])
  // What did arrive is shown all the same.
  for (const answer of answers) {
    if (answer.status === 'rejected') ErrorLogger.trackError(answer.reason, { hint: 'Notification settings' })
  }
}

/** Each category once, by the title of its first notifier. */
function getCategories(): NotifierCategory[] {
  const titles = new Map<string, string>()
  for (const { category, categoryTitle } of notifierStore().models) {
    if (category && !titles.has(category)) titles.set(category, categoryTitle ?? category)
  }
  return [...titles].map(([identifier, title]) => ({ identifier, title }))
}

/** What the notification settings show. For observers. */
export function useNotificationsSettingsData() {
  const employeeId = useCurrentEmployeeId()
  const { loading: isFetching } = useAsyncData(() => load(employeeId), [employeeId])
  const canSeeAttendance = useCanSeeAttendanceWidget()
  const hasMobileClockIn = useHasMobileClockInEnabled()
  return {
    isFetching,
    scheduleDistribution: scheduleDistributionStore().find({ employee_id: employeeId, date: today() }),
    notificationsVisibility: { attendance: canSeeAttendance && hasMobileClockIn },
    notifierCategories: getCategories(),
  }
}
