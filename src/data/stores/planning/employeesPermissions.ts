import { createSingleton } from '@/core/state'
import type { ShiftsEmployeesPermissionFragment } from '@/data/graphql/generated/fragments/ShiftsEmployeesPermission'
import { CacheableCollection, Model } from '@/data/rest'

/** What the signed-in person may do with an employee's shifts. */
export class EmployeePermissionsModel extends Model<ShiftsEmployeesPermissionFragment> {
  readonly permissions

  constructor(item: ShiftsEmployeesPermissionFragment) {
    super(item)
    this.permissions = item.permissions
  }
}

/** Takes the items of an answer as they come. */
export class EmployeesPermissionsCollection extends CacheableCollection<EmployeePermissionsModel> {
  constructor(items: readonly ShiftsEmployeesPermissionFragment[]) {
    super(items.map(item => new EmployeePermissionsModel(item)))
  }

  get permissions(): readonly EmployeePermissionsModel[] {
    return this.models
  }
}

export const employeesPermissionsStore = createSingleton(EmployeesPermissionsCollection, {
  emptiedAtLogout: true,
})
