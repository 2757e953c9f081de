import { getLocationById } from '@/data/context'
import { fetchQuery, readRecord, type MaybeId } from '@/data/graphql'
import {
  ShiftEmployeeListItemFragmentDoc,
  type ShiftEmployeeListItemFragment,
} from '@/data/graphql/generated/fragments/ShiftEmployeeListItem'
import {
  ListShiftEmployeesDocument,
  type ListShiftEmployeesQueryVariables,
} from '@/data/graphql/generated/operations/ListShiftEmployees'

/** Somebody whose shifts are planned. */
export class ShiftEmployeeListItemModel {
  readonly id
  readonly avatar
  readonly fullName
  readonly locationId

  constructor({ id, access, locationId }: ShiftEmployeeListItemFragment) {
    this.id = id
    this.avatar = access?.avatar ?? undefined
    this.fullName = access?.fullName ?? undefined
    this.locationId = locationId ?? undefined
  }
}

/** Brings the employees into the GraphQL cache, where `getShiftEmployee` and the shifts' time zones look. */
export async function fetchShiftEmployees(variables: ListShiftEmployeesQueryVariables = {}): Promise<void> {
  await fetchQuery(ListShiftEmployeesDocument, variables)
}

export function getShiftEmployee(id: MaybeId): ShiftEmployeeListItemModel | undefined {
  const record = readRecord(ShiftEmployeeListItemFragmentDoc, 'EmployeesEmployee', id)
  return record && new ShiftEmployeeListItemModel(record)
}

/** The zone of the employee's workplace, by whose clock their shifts and rest days go. */
export const timeZoneOf = (employeeId: MaybeId): string | undefined =>
  getLocationById(getShiftEmployee(employeeId)?.locationId)?.timezone
