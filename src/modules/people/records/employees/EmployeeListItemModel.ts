/*
 * Flattens an employee's record into the plain values of one list entry.
 */
import type { EmployeeListItemFragment } from '@/data/graphql/generated/fragments/EmployeeListItem'
import { employeeStore } from '@/data/stores/people'

export class EmployeeListItemModel {
  readonly id
  readonly avatar
  readonly fullName
  readonly isTimeoffManagedByCurrent
  readonly isTerminated
  readonly locationId

  constructor({ id, access, timeoffManager, terminatedOn, locationId }: EmployeeListItemFragment) {
    this.id = id
    this.avatar = access?.avatar ?? undefined
    this.fullName = access?.fullName ?? ''
    // Compared once, when the item is built: a later change of the store's current employee
    // doesn't reach it. Without a time-off manager it is false.
    this.isTimeoffManagedByCurrent = !!timeoffManager && timeoffManager.id === employeeStore().current?.id
    this.isTerminated = !!terminatedOn
    this.locationId = locationId
  }
}
