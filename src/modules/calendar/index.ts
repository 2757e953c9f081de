export { getDayCalendarQueryVariables } from './queryVariables'
