export { checkReviews, ReviewThresholdOptions } from './checkReviews'
