import { employeeStore, type EmployeeModel } from '@/data/stores/people'

import { EVERYBODY, OWNED, type Permissions, REPORTEES, TEAM_LEADER } from './vocabulary'

/** Whether the signed-in person is among those who may edit a field of this employee. */
export function isCustomFieldEditable(
  scopes: readonly Permissions[] | null | undefined,
  employee?: EmployeeModel | null,
): boolean {
  const isGranted: Record<Permissions, () => boolean> = {
    [EVERYBODY]: () => true,
    [OWNED]: () => !!employee?.isCurrent,
    [REPORTEES]: () => !!employee?.isManagedByCurrent,
    [TEAM_LEADER]: () => !!employee?.isLedByCurrent(employeeStore()),
  }
  return !!scopes?.some(scope => isGranted[scope]?.())
}
