/*
 * Flattens a shift colleague's record into four fields; a missing full name stays undefined here,
 * where EmployeeDetailModel and EmployeeListItemModel give an empty text.
 */
import type { ShiftEmployeeDetailFragment } from '@/data/graphql/generated/fragments/ShiftEmployeeDetail'

/** As much of a colleague as a shift shows. */
export class ShiftEmployeeDetailModel {
  readonly id
  readonly avatar
  readonly fullName
  readonly jobTitle

  constructor({ id, access, referenceContract }: ShiftEmployeeDetailFragment) {
    this.id = id
    this.avatar = access?.avatar ?? undefined
    this.fullName = access?.fullName ?? undefined
    this.jobTitle = referenceContract?.jobTitle ?? undefined
  }
}
