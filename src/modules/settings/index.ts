import { lateComponent } from '@/core/hooks'

export const Notifications = lateComponent(() => import('./reminders/Notifications'))
export const ClockOutNotifications = lateComponent(() => import('./reminders/ClockOutNotifications'))
export const WeekdaysPicker = lateComponent(() => import('./reminders/WeekdaysPicker'))
