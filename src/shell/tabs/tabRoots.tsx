/*
 * Gathers the root components of the tabs under one import: those that features bring are passed
 * on, and two more are built here as placeholder stacks.
 */
import { ROUTES } from '@/core/navigation'
import { placeholderStack } from '@/orlim/templates/placeholders'

/**
 * What both placeholders share; each adds its own title and screens.
 */
const nothingToday = {
  icon: 'time-planning',
  emptyTitleKey: 'widgets.today.empty.title',
  emptyDescriptionKey: 'widgets.today.empty.subtitle',
} as const

export { CalendarNavigator } from '@/modules/calendar'
export { Cards } from '@/modules/cards'
export { CommunitiesNavigator } from '@/modules/communities'
export { Documents } from '@/modules/documents'
export { Expenses } from '@/modules/expenses'
export { HomeNavigator } from '@/modules/home'
export { Inbox } from '@/modules/inbox'
export { EmployeeShow, EmployeesNavigator } from '@/modules/people'
export { Settings } from '@/modules/settings'
export { ShiftsNavigator } from '@/modules/shifts'
export { SpacesNavigator } from '@/modules/spaces'
export { Onboarding, Tasks } from '@/modules/tasks'
export { Timeoff } from '@/modules/time_off'
export { ClockIn } from '@/modules/time_tracking'
export { TrainingsNavigator } from '@/modules/trainings'

/**
 * Built once as the module loads, so the component stays the same between renders. `ROUTES.goals`
 * is the screen inside; the tab itself goes by `ROUTES.goalsTab`.
 */
export const GoalsNavigator = placeholderStack({
  ...nothingToday,
  titleKey: 'common.goals',
  screens: [ROUTES.goals],
})

/**
 * Here too the inner screen has a name apart from the tab's, which is `ROUTES.performanceReviews`.
 */
export const PerformanceReviewsNavigator = placeholderStack({
  ...nothingToday,
  titleKey: 'common.performance_reviews',
  screens: [ROUTES.performanceReviewScreen],
})
