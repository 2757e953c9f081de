export { Enps, PerformanceReview, Survey } from './screens'
