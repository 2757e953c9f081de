import { dateToBackendString, getTodayDateTime } from '@/core/dates'
import { useAsyncData } from '@/core/hooks'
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

/** Reminders are set on the device, and need little of the platform: what did arrive is shown all the same. */
async function load(employeeId: number | undefined) {
  const categories = Promise.all([
    notifierStore().fetch({ data: PUSH }),
    userPreferencesStore().fetch({ data: PUSH }),
  ])
  await Promise.allSettled([
    categories,
    workScheduleStore().fetch(),
    scheduleDistributionStore().fetch({
      data: { employee_id: employeeId, date: today() },
      remove: false, // the clock-in widget has other days there
    }),
    promptNotificationPermission(),
  ])
  await categories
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
  const { loading: isFetching, hasFailed, retry } = useAsyncData(() => load(employeeId), [employeeId])
  const canSeeAttendance = useCanSeeAttendanceWidget()
  const hasMobileClockIn = useHasMobileClockInEnabled()
  return {
    isFetching,
    hasFailed,
    retry,
    scheduleDistribution: scheduleDistributionStore().find({ employee_id: employeeId, date: today() }),
    notificationsVisibility: { attendance: canSeeAttendance && hasMobileClockIn },
    notifierCategories: getCategories(),
  }
}
