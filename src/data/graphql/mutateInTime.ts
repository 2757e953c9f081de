import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

import { sendInTime } from '@/core/hooks'

import { graphqlClient } from './client'

/** A change whose wait ends, and its request with it. */
export const mutateInTime = <Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  longestWait?: number,
) =>
  sendInTime(
    signal => graphqlClient.mutate<Data>({ mutation, variables, context: { fetchOptions: { signal } } }),
    longestWait,
  )

/** The same for a component that shows whether it is on its way. */
export function useMutationInTime<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  longestWait?: number,
) {
  const [send, state] = useMutation<Data, OperationVariables>(mutation)
  const sendVariables = (variables: Variables) =>
    sendInTime(signal => send({ variables, context: { fetchOptions: { signal } } }), longestWait)
  return [sendVariables, state] as const
}
