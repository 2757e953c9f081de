/*
 * Follows the signed-in person's employment while a component is mounted and flattens the record,
 * with its contract and legal entity, into a model. The hooks for single fields read them from
 * that model. Mind the defaults: the whole model may be asked from the server, a single field
 * comes from the cache alone.
 */
import { useMemo } from 'react'

import type { CurrentEmployeeFragment } from '@/data/graphql/generated/fragments/CurrentEmployee'

import { useCurrent, type CacheOptions } from './useCurrent'

/** Countries whose contracts have screens of their own. */
export const ESPECIAL_COUNTRIES = ['es', 'pt', 'fr', 'de'] as const

/** The signed-in person's employment. */
export class CurrentEmployeeModel {
  readonly id
  readonly firstName
  readonly lastName
  readonly fullName
  readonly preferredName
  readonly locationId
  readonly jobTitle
  readonly legalEntityId
  readonly attendanceEmployeeSettingsId
  readonly teamIds
  readonly policies
  readonly especialContractCountry: (typeof ESPECIAL_COUNTRIES)[number] | 'other'

  constructor(record: CurrentEmployeeFragment) {
    const country = record.referenceContract?.country
    this.id = record.id
    this.firstName = record.firstName
    this.lastName = record.lastName
    this.fullName = record.fullName
    // An empty preferred name gives way to the first name too, which ?? would not do.
    this.preferredName = record.preferredName || record.firstName
    this.locationId = record.locationId
    this.jobTitle = record.referenceContract?.jobTitle ?? undefined
    this.legalEntityId = record.legalEntity?.id
    this.attendanceEmployeeSettingsId = record.attendanceEmployeesSettingId ?? undefined
    // Without teams this is an empty list, so readers can search it unchecked.
    this.teamIds = record.teamIds ?? []
    this.policies = record._policies
    // The comparison is exact: 'es' stays 'es', while 'it', 'ES' or a missing contract gives
    // 'other'.
    this.especialContractCountry = ESPECIAL_COUNTRIES.find(each => each === country) ?? 'other'
  }
}

export function useCurrentEmployee({ cacheOnly = false }: CacheOptions = {}) {
  const record = useCurrent(cacheOnly)?.employee
  // The same record gives the same model, so renders don't produce new objects.
  return useMemo(() => (record ? new CurrentEmployeeModel(record) : undefined), [record])
}

/**
 * Until somebody has loaded the context, this gives undefined and sends no request.
 */
export const useCurrentEmployeeAttribute = <Attribute extends keyof CurrentEmployeeModel>({
  attribute,
  cacheOnly = true,
}: CacheOptions & { attribute: Attribute }) => useCurrentEmployee({ cacheOnly })?.[attribute]

export const useCurrentEmployeeId = (options?: CacheOptions) =>
  useCurrentEmployeeAttribute({ ...options, attribute: 'id' })

/**
 * One of the especial countries or 'other', not the contract's raw country; undefined means that
 * no employee is known.
 */
export const useCurrentEmployeeContractCountry = (options?: CacheOptions) =>
  useCurrentEmployeeAttribute({ ...options, attribute: 'especialContractCountry' })

export const useCurrentEmployeeLocationId = (options?: CacheOptions) =>
  useCurrentEmployeeAttribute({ ...options, attribute: 'locationId' })

export const useCurrentEmployeeLegalEntityId = (options?: CacheOptions) =>
  useCurrentEmployeeAttribute({ ...options, attribute: 'legalEntityId' })

export const useCurrentAttendanceEmployeeSettingsId = (options?: CacheOptions) =>
  useCurrentEmployeeAttribute({ ...options, attribute: 'attendanceEmployeeSettingsId' })

/**
 * Goes through the whole model, so it may ask the server. Until the policy is known, the answer is
 * no.
 */
export const useCanSeeAttendance = () => useCurrentEmployee()?.policies?.seeAttendance?.can ?? false
