import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.shiftsScreen]: InnerScreen<typeof ROUTES.shiftsTableScreen>
  }
}

export const ShiftsTableScreen = lateComponent(() => import('./table/ShiftsTableScreen'))
