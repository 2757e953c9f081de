/*
 * Exports the detail screen directly, the navigator through a dynamic import.
 */
import { lateComponent } from '@/core/hooks'

export { TrainingDetail } from './screens'
export const TrainingsNavigator = lateComponent(() => import('./TrainingsNavigator'))
