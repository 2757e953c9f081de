/*
 * Hooks for the company's teams, locations and work areas. They all put the same bootstrap query
 * to the list hook and differ in the part they take from it and in the model that a formatter
 * builds from each record.
 */
import { useMemo } from 'react'

import type { LocationFragment } from '@/data/graphql/generated/fragments/Location'
import type { TeamFragment } from '@/data/graphql/generated/fragments/Team'
import type { WorkAreaFragment } from '@/data/graphql/generated/fragments/WorkArea'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'

import { useNonPaginatedListQuery } from '@/data/graphql'
import { LocationModel } from './locations'
import { TeamModel } from './teams'
import { WorkAreaModel } from './workAreas'

/**
 * The formatters live outside the hooks, so that each render passes the same function.
 */
const toTeams = (records: readonly TeamFragment[]) => records.map(record => new TeamModel(record))

const toLocations = (records: readonly LocationFragment[]) => records.map(record => new LocationModel(record))

const toWorkAreas = (records: readonly WorkAreaFragment[]) => records.map(record => new WorkAreaModel(record))

/**
 * With cache-first, lists that the cache already holds in full cost no request.
 */
const bootstrap = { query: BootstrapDocument, fetchPolicy: 'cache-first' } as const

export function useTeams() {
  const { items, loading, refresh, refreshing } = useNonPaginatedListQuery({
    ...bootstrap,
    root: 'teams',
    queryName: 'teams',
    formatter: toTeams,
  })
  return { teams: items, loading, refresh, refreshing }
}

export function useLocations() {
  const { items, loading, refresh, refreshing } = useNonPaginatedListQuery({
    ...bootstrap,
    root: 'locations',
    queryName: 'locations',
    formatter: toLocations,
  })
  // The first location marked as main, or undefined while the list is empty or has none marked.
  const mainLocationId = useMemo(() => items.find(({ main }) => main)?.id, [items])
  return { locations: items, mainLocationId, loading, refresh, refreshing }
}

/** @spare */
export function useWorkAreas() {
  // Work areas lie under the locations root, beside the locations themselves.
  const { items, loading, refresh, refreshing } = useNonPaginatedListQuery({
    ...bootstrap,
    root: 'locations',
    queryName: 'workAreas',
    formatter: toWorkAreas,
  })
  return { workAreas: items, loading, refresh, refreshing }
}
