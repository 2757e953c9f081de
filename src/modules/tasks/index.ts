/*
 * Hands `lateComponent` an import callback for each of three components, while the hook is
 * re-exported directly.
 */
import { lateComponent } from '@/core/hooks'

export const Tasks = lateComponent(() => import('./Tasks'))
export const Onboarding = lateComponent(() => import('./Onboarding'))
export const TasksOnboardingCompleted = lateComponent(() => import('./onboarding/TasksOnboardingCompleted'))
export { useHasOnboardingProcess } from './useHasOnboardingProcess'
