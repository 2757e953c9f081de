import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

import type { EmployeeFilterKey } from './records/filters/filterKeys'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.employeeTab]: InnerScreen<typeof ROUTES.employees>
    /** The directory can open with the people of one team. Its own choice of a filter lies here, too. */
    [ROUTES.employees]: { teamId?: number; filter?: EmployeeFilterKey } | undefined
  }
}

export const SelectEmployeeBS = lateComponent(() => import('./selectEmployee/SelectEmployeeBS'))
export const Employees = lateComponent(() => import('./directory/Employees'))
export const EmployeeShow = lateComponent(() => import('./employee/EmployeeShow'))
export const Profile = lateComponent(() => import('./profile/Profile'))
export const Personal = lateComponent(() => import('./personal/Personal'))
