/*
 * Offers the time off tab through a dynamic import.
 */
import { lateComponent } from '@/core/hooks'

export const Timeoff = lateComponent(() => import('./Timeoff'))
