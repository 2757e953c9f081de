/*
 * Turns cached work area records into models that keep just the id of their location.
 */
import { WorkAreaFragmentDoc, type WorkAreaFragment } from '@/data/graphql/generated/fragments/WorkArea'

import { readRecord, type MaybeId } from '@/data/graphql'

/** A part of a workplace: a shop floor, a kitchen. */
export class WorkAreaModel {
  readonly id
  readonly name
  readonly locationId

  constructor({ id, name, location }: WorkAreaFragment) {
    this.id = id
    this.name = name
    // Undefined for an area that comes without a location.
    this.locationId = location?.id
  }
}

/**
 * Reads the cache and sends no request; a missing record is passed on as it came.
 */
export function getWorkAreaById(id: MaybeId) {
  const record = readRecord(WorkAreaFragmentDoc, 'LocationsWorkArea', id)
  return record && new WorkAreaModel(record)
}
