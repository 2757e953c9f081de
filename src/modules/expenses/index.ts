/*
 * Hands out the Expenses component by way of a dynamic import.
 */
import { lateComponent } from '@/core/hooks'

export const Expenses = lateComponent(() => import('./Expenses'))
