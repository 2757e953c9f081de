/*
 * Hands out the day's query variables directly and three components by way of dynamic imports
 * given to `lateComponent`.
 */
import { lateComponent } from '@/core/hooks'

export { getDayCalendarQueryVariables } from './records/queryVariables'
export const CalendarNavigator = lateComponent(() => import('./CalendarNavigator'))
export const CelebrationsBS = lateComponent(() => import('./celebrations/CelebrationsBS'))
export const LeavesBS = lateComponent(() => import('./leaves/LeavesBS'))
