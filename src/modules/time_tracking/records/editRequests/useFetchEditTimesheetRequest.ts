import { useQuery } from '@apollo/client/react'

import {
  FetchEditTimesheetRequestDocument,
  type FetchEditTimesheetRequestQuery,
  type FetchEditTimesheetRequestQueryVariables,
} from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'

type EditTimesheetRequests = NonNullable<
  FetchEditTimesheetRequestQuery['attendance']
>['editTimesheetRequestsConnection']['nodes']

const noRequests: EditTimesheetRequests = []

/** A manager may decide at any time, so each look asks the platform. */
export function useFetchEditTimesheetRequest({
  skip,
  ...variables
}: FetchEditTimesheetRequestQueryVariables & { skip?: boolean }) {
  const { data, error, loading, refetch } = useQuery(FetchEditTimesheetRequestDocument, {
    variables,
    skip,
    fetchPolicy: 'no-cache',
    nextFetchPolicy: 'no-cache',
    notifyOnNetworkStatusChange: true,
  })
  return {
    refetch: () => refetch(),
    loadingEditRequests: loading,
    /** Nobody knows whether there are any. */
    isUnreadable: error !== undefined && !data,
    editTimesheetRequests: data?.attendance?.editTimesheetRequestsConnection.nodes ?? noRequests,
  }
}
