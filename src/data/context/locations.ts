import { IANAZone } from 'luxon'

import { LocationFragmentDoc, type LocationFragment } from '@/data/graphql/generated/fragments/Location'

import { readRecord, type MaybeId } from '@/data/graphql'

import { getCurrentLocationId } from './currentEmployee'

/**
 * New zones keep coming, and old phones keep their old lists: by a clock that the phone doesn't know, each date would be
 * invalid, and whatever lies on it gone. `create` remembers what it has found out; `isValidZone` would ask the phone anew.
 */
const findZoneName = (name: string | null) => (name && IANAZone.create(name).isValid ? name : undefined)

/** A workplace of the company. */
export class LocationModel {
  readonly id
  readonly name
  readonly main
  readonly addressLine1
  readonly addressLine2
  readonly postalCode
  readonly city
  readonly state
  readonly country
  readonly latitude
  readonly longitude
  readonly timezone
  readonly radius

  constructor(record: LocationFragment) {
    this.id = record.id
    this.name = record.name
    this.main = record.main
    this.addressLine1 = record.addressLine1 ?? undefined
    this.addressLine2 = record.addressLine2 ?? undefined
    this.postalCode = record.postalCode ?? undefined
    this.city = record.city ?? undefined
    this.state = record.state ?? undefined
    this.country = record.country ?? undefined
    this.latitude = record.latitude ?? undefined
    this.longitude = record.longitude ?? undefined
    this.timezone = findZoneName(record.timezone)
    this.radius = record.radius ?? undefined
  }

  get fullAddress() {
    const parts = [this.addressLine1, this.addressLine2, this.postalCode, this.city, this.state, this.country]
    return parts.filter(part => part !== undefined).join(', ')
  }
}

export function getLocationById(id: MaybeId) {
  const record = readRecord(LocationFragmentDoc, 'LocationsLocation', id)
  return record && new LocationModel(record)
}

/** The clock at the workplace of the signed-in person, wherever they and their phone may be. */
export const getEmployeeTimezone = () => getLocationById(getCurrentLocationId())?.timezone
