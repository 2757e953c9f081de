import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.timeoffTab]: InnerScreen<typeof ROUTES.timeoffListScreen | typeof ROUTES.timeoffLeaveFormScreen>
    /** The year that is looked at; without one, the current. */
    [ROUTES.timeoffListScreen]: { year?: number } | undefined
    /** Without a leave, the form asks for a new one. */
    [ROUTES.timeoffLeaveFormScreen]: { leaveId?: number; year?: number }
  }
}

export const screens: ScreenTable = {
  [ROUTES.timeoffListScreen]: { component: lateComponent(() => import('./list/TimeoffList')) },
  [ROUTES.timeoffLeaveFormScreen]: {
    component: lateComponent(() => import('./leaveForm/LeaveForm')),
    hidesTabBar: true,
  },
}
