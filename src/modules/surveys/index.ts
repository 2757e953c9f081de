export { Enps, PerformanceReview, Survey } from './screens'

export { NPS } from './poll/NPS'
