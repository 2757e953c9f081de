import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useState } from 'react'

import { useCurrentCompanyId } from '@/data/context'
import { mutate } from '@/data/graphql'
import { CreateGroupDocument } from '@/data/graphql/generated/operations/CreateGroup'
import { DeleteGroupDocument } from '@/data/graphql/generated/operations/DeleteGroup'
import { SendGroupForApprovalDocument } from '@/data/graphql/generated/operations/SendGroupForApproval'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { createOnce, requireSuccess } from '@/data/http'

import { findCreated, readKnownGroups, refetchGroup } from './groupReload'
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

/** The group in the answer to a change, which has failed without one. */
export function proveGroup(
  payload: { expensableGroup?: ExpenseGroup | null } | null | undefined,
): ExpenseGroup {
  requireSuccess(payload, payload?.expensableGroup)
  return payload?.expensableGroup as ExpenseGroup // it has just been proven to be there
}

export function useCreate() {
  const { loading, send } = useGroupMutation(CreateGroupDocument)
  return { loading, create: send }
}

export function useUpdate() {
  const { loading, send } = useGroupMutation(UpdateGroupDocument)
  return { loading, update: send }
}

/**
 * Gives the group that it has made, also when only the answer was lost. The draft stands for one group: made with
 * another name before, it is renamed.
 */
export function useGroupCreation() {
  const companyId = useCurrentCompanyId() ?? -1
  const { create } = useCreate()
  const { update } = useUpdate()

  return (draft: object, name: string): Promise<ExpenseGroup> => {
    const knownBefore = readKnownGroups()
    let renamedId: number | undefined
    return createOnce(
      draft,
      { group: name },
      {
        create: async () => {
          const data = await create({ companyId, name })
          return proveGroup(data?.expensesMutations?.createExpensesExpensableGroup)
        },
        find: () => findCreated(companyId, name, id => id === renamedId || !knownBefore(id)),
        change: async ({ id, description }) => {
          renamedId = id
          const data = await update({ companyId, id, name, description, files: [], filesIdToRemove: [] })
          return proveGroup(data?.expensesMutations?.updateExpensesExpensableGroup)
        },
      },
    )
  }
}

export function useDelete() {
  const { loading, send } = useGroupMutation(DeleteGroupDocument)
  return { loading, delete: send }
}

export function useSendForApproval() {
  const { loading, send } = useGroupMutation(SendGroupForApprovalDocument)
  return { loading, sendForApproval: send }
}
