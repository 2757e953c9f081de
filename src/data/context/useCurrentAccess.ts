/*
 * Follows the signed-in access while a component is mounted and turns its record into a model. The
 * hooks for the id and the locale build on the one for the whole model.
 */
import { useMemo } from 'react'

import { getAbsoluteImageUri } from '@/core/config'
import type { CurrentAccessFragment } from '@/data/graphql/generated/fragments/CurrentAccess'

import { useCurrent, type CacheOptions } from './useCurrent'

/** The signed-in person, as the current company knows them. */
export class CurrentAccessModel {
  readonly id
  readonly firstName
  readonly lastName
  readonly fullName
  readonly locale
  readonly isStaff
  readonly npsDue
  readonly npsAttempt
  readonly avatar
  readonly avatarFull

  constructor(record: CurrentAccessFragment) {
    this.id = record.id
    this.firstName = record.firstName
    this.lastName = record.lastName
    this.fullName = record.fullName
    this.locale = record.locale
    this.isStaff = record.isStaff
    this.npsDue = record.npsDue
    this.npsAttempt = record.npsAttempt
    // The pictures' addresses are made absolute here, so that screens need not do it.
    this.avatar = getAbsoluteImageUri(record.avatar)
    this.avatarFull = getAbsoluteImageUri(record.avatarFull)
  }
}

export function useCurrentAccess({ cacheOnly = false }: CacheOptions = {}) {
  const record = useCurrent(cacheOnly)?.access
  // The model is rebuilt only for a new record; otherwise renders share one object, which is fit
  // for dependency lists.
  return useMemo(() => (record ? new CurrentAccessModel(record) : undefined), [record])
}

export const useCurrentAccessId = (options?: CacheOptions) => useCurrentAccess(options)?.id

/**
 * English stands in while nothing is loaded yet, too.
 */
export const useCurrentAccessLocale = (options?: CacheOptions) => useCurrentAccess(options)?.locale ?? 'en'
