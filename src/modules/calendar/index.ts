import { lateComponent } from '@/core/hooks'

export { getDayCalendarQueryVariables } from './records/queryVariables'
export const CelebrationsBS = lateComponent(() => import('./CelebrationsBS'))
export const LeavesBS = lateComponent(() => import('./LeavesBS'))
