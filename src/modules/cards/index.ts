/*
 * Loads the cards module's root component through a dynamic import.
 */
import { lateComponent } from '@/core/hooks'

export const Cards = lateComponent(() => import('./Cards'))
