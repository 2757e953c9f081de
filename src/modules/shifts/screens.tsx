/*
 * Ties the routes for shifts to their screens, each given as an import function to lateComponent.
 */
import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'

/**
 * Merges into the ScreenParams interface of the navigation module, so the inner screens of
 * shiftsScreen are typed from here. Inside it, each key must be a route constant.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.shiftsScreen]: InnerScreen<typeof ROUTES.shiftsTableScreen | typeof ROUTES.selectSwappingShift>
  }
}

export const screens: ScreenTable = {
  [ROUTES.shiftsTableScreen]: { component: lateComponent(() => import('./table/ShiftsTableScreen')) },
  [ROUTES.selectSwappingShift]: {
    component: lateComponent(() => import('./request/SelectSwappingShift')),
    hidesTabBar: true,
  },
  [ROUTES.swappingShiftDetails]: {
    component: lateComponent(() => import('./request/SwappingShiftDetails')),
    hidesTabBar: true,
  },
  [ROUTES.swappingShiftConfirmation]: {
    component: lateComponent(() => import('./request/SwappingShiftConfirmation')),
    hidesTabBar: true,
  },
}
