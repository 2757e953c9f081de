/*
 * Loads the navigator through a dynamic import, wrapped by `lateComponent`.
 */
import { lateComponent } from '@/core/hooks'

export const SpacesNavigator = lateComponent(() => import('./SpacesNavigator'))
