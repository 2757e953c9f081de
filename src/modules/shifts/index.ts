/*
 * Entrance to the shifts module: its two components sit behind dynamic imports, the approval
 * helpers are exported directly.
 */
import { lateComponent } from '@/core/hooks'

export const ShiftsNavigator = lateComponent(() => import('./ShiftsNavigator'))
export const SwapShiftRequest = lateComponent(() => import('./approval/SwapShiftRequest'))
export { useApprovalsFlow } from './approval/useApprovalsFlow'
export { reasonDrafts } from './approval/reasonDrafts'
