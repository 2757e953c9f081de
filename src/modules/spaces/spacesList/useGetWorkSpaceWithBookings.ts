import { useFreshAnswer } from '@/data/graphql'
import {
  GetWorkSpacesWithBookingsDocument,
  type GetWorkSpacesWithBookingsQuery,
  type GetWorkSpacesWithBookingsQueryVariables,
} from '@/data/graphql/generated/operations/GetWorkSpacesWithBookings'

export type FreeSpace = NonNullable<
  GetWorkSpacesWithBookingsQuery['spaceControl']
>['workSpaceWithBookingsConnection']['nodes'][number]

/** Those that stand together follow each other; full ones are left out. */
export function sortFreeSpaces(spaces: readonly FreeSpace[]): FreeSpace[] {
  const compare = (one: number | null, other: number | null) => (one ?? 0) - (other ?? 0)
  return spaces
    .filter(({ isFull }) => !isFull)
    .sort(
      (one, other) => compare(one.workAreaId, other.workAreaId) || compare(one.locationId, other.locationId),
    )
}

/** The company's spaces on a day, with those that are full between two times. */
export function useGetWorkSpaceWithBookings(variables: GetWorkSpacesWithBookingsQueryVariables) {
  const { data, loading, hasFailed, retry } = useFreshAnswer(GetWorkSpacesWithBookingsDocument, variables)
  return {
    loadingWorkSpaces: loading,
    hasFailed,
    refresh: retry,
    workSpaces: data?.spaceControl?.workSpaceWithBookingsConnection.nodes ?? [],
  }
}
