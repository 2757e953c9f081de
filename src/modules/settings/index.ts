/*
 * Hands out `Settings` as a component whose module comes through a dynamic import.
 */
import { lateComponent } from '@/core/hooks'

export const Settings = lateComponent(() => import('./Settings'))
