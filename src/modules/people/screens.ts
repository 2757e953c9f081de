import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.employeeTab]: InnerScreen<typeof ROUTES.employees>
    /** The directory can open with the people of one team. */
    [ROUTES.employees]: { teamId?: number } | undefined
  }
}

export const SelectEmployeeBS = lateComponent(() => import('./selectEmployee/SelectEmployeeBS'))
export const EmployeeShow = lateComponent(() => import('./employee/EmployeeShow'))
export const Profile = lateComponent(() => import('./profile/Profile'))
export const Personal = lateComponent(() => import('./personal/Personal'))
