export { TrainingDetail } from './screens'
