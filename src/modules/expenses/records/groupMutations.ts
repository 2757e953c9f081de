import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useState } from 'react'

import { useCurrentCompanyId } from '@/data/context'
import { useMutationInTime } from '@/data/graphql'
import { CreateGroupDocument } from '@/data/graphql/generated/operations/CreateGroup'
import { DeleteGroupDocument } from '@/data/graphql/generated/operations/DeleteGroup'
import { SendGroupForApprovalDocument } from '@/data/graphql/generated/operations/SendGroupForApproval'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { hasSucceeded } from '@/data/http'

import { findCreated, refetchGroup } from './groupReload'

/** Afterwards an answer is taken for lost. Papers may go up over a slow line. */
const LONGEST_WAIT = 30_000
const LONGEST_UPLOAD = 180_000

/**
 * Its call ends when the screens show what the platform has made of the groups. They are asked again after a refusal and
 * a lost answer too: then somebody else has changed the group, or the change was made after all.
 */
function useGroupMutation<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  longestWait = LONGEST_WAIT,
) {
  const [send] = useMutationInTime(mutation, longestWait)
  const [loading, setLoading] = useState(false)
  const mutate = async (variables: Variables) => {
    setLoading(true)
    try {
      return await send(variables)
    } finally {
      await refetchGroup()
      setLoading(false)
    }
  }
  return { loading, mutate }
}

export function useCreate() {
  const { loading, mutate } = useGroupMutation(CreateGroupDocument)
  return { loading, create: mutate }
}

/** Gives the group that it has made, also when only the answer was lost. */
export function useGroupCreation() {
  const companyId = useCurrentCompanyId()
  const { create } = useCreate()
  const request = async (company: number, name: string) => {
    try {
      const { data } = await create({ companyId: company, name })
      const payload = data?.expensesMutations?.createExpensesExpensableGroup
      return hasSucceeded(payload) ? payload.expensableGroup : undefined
    } catch {
      return findCreated(company, name)
    }
  }
  return async (name: string) => {
    const group = companyId === undefined ? undefined : await request(companyId, name)
    if (!group) throw new Error('The group was not created')
    return group
  }
}

export function useUpdate() {
  const { loading, mutate } = useGroupMutation(UpdateGroupDocument, LONGEST_UPLOAD)
  return { loading, update: mutate }
}

export function useDelete() {
  const { loading, mutate } = useGroupMutation(DeleteGroupDocument)
  return { loading, delete: mutate }
}

export function useSendForApproval() {
  const { loading, mutate } = useGroupMutation(SendGroupForApprovalDocument)
  return { loading, sendForApproval: mutate }
}
