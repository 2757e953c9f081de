import { lateComponent } from '@/core/hooks'

export const Notifications = lateComponent(() => import('./reminders/screens/Notifications'))
export const ClockOutNotifications = lateComponent(() => import('./reminders/screens/ClockOutNotifications'))
export const WeekdaysPicker = lateComponent(() => import('./reminders/screens/WeekdaysPicker'))
