import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'

import {
  FetchEditTimesheetRequestDocument,
  type FetchEditTimesheetRequestQuery,
  type FetchEditTimesheetRequestQueryVariables,
} from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'
import { isUnanswered } from '@/data/http'

import { editRequestStore } from './EditRequestModel'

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
  const [isLost, setIsLost] = useState(false)
  const isLostNow = loading ? isLost : !data && !!error && isUnanswered(error)
  if (isLost !== isLostNow) setIsLost(isLostNow)

  const editTimesheetRequests = data?.attendance?.editTimesheetRequestsConnection.nodes ?? noRequests
  useEffect(() => void editRequestStore().add(editTimesheetRequests), [editTimesheetRequests])

  return {
    refetch: () => refetch(),
    loadingEditRequests: loading,
    /** Nobody knows whether there are any. */
    isUnreadable: error !== undefined && !data,
    /** The same, unless the platform has refused to tell. It stays so while it is asked again. */
    isLost,
    editTimesheetRequests,
  }
}
