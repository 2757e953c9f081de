import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useState } from 'react'

import { useCurrentCompanyId } from '@/data/context'
import { mutate } from '@/data/graphql'
import { CreateGroupDocument } from '@/data/graphql/generated/operations/CreateGroup'
import { DeleteGroupDocument } from '@/data/graphql/generated/operations/DeleteGroup'
import { SendGroupForApprovalDocument } from '@/data/graphql/generated/operations/SendGroupForApproval'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { requireSuccess, sendOnce } from '@/data/http'

import { findCreated, refetchGroup } from './groupReload'
import type { ExpenseGroup } from './groups'

/**
 * Its call ends when the screens show what the platform has made of the groups. They are asked again after a refusal and
 * a lost answer too: then somebody else has changed the group, or the change was made after all.
 */
function useGroupMutation<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
) {
  const [loading, setLoading] = useState(false)
  const send = async (variables: Variables) => {
    setLoading(true)
    try {
      return await mutate(mutation, variables)
    } finally {
      await refetchGroup()
      setLoading(false)
    }
  }
  return { loading, send }
}

export function useCreate() {
  const { loading, send } = useGroupMutation(CreateGroupDocument)
  return { loading, create: send }
}

/** Gives the group that it has made, also when only the answer was lost. */
export function useGroupCreation() {
  const companyId = useCurrentCompanyId()
  const { create } = useCreate()
  return (name: string) => {
    const request = async () => {
      const data = await create({ companyId: companyId ?? -1, name })
      const payload = data?.expensesMutations?.createExpensesExpensableGroup
      requireSuccess(payload, payload?.expensableGroup)
      return payload?.expensableGroup as ExpenseGroup // it has just been proven to be there
    }
    return sendOnce(`create the expense group ${name}`, request, () => findCreated(companyId ?? -1, name))
  }
}

export function useUpdate() {
  const { loading, send } = useGroupMutation(UpdateGroupDocument)
  return { loading, update: send }
}

export function useDelete() {
  const { loading, send } = useGroupMutation(DeleteGroupDocument)
  return { loading, delete: send }
}

export function useSendForApproval() {
  const { loading, send } = useGroupMutation(SendGroupForApprovalDocument)
  return { loading, sendForApproval: send }
}
