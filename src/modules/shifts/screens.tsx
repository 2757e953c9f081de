import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.shiftsScreen]: InnerScreen<typeof ROUTES.shiftsTableScreen | typeof ROUTES.selectSwappingShift>
  }
}

export const ShiftsTableScreen = lateComponent(() => import('./table/ShiftsTableScreen'))
export const SelectSwappingShift = lateComponent(() => import('./request/SelectSwappingShift'))
export const SwappingShiftDetails = lateComponent(() => import('./request/SwappingShiftDetails'))
export const SwappingShiftConfirmation = lateComponent(() => import('./request/SwappingShiftConfirmation'))
