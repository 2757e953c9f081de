import { useCallback } from 'react'

import { mutate } from '@/data/graphql'
import {
  MutateAccessDocument,
  type MutateAccessMutationVariables,
} from '@/data/graphql/generated/operations/MutateAccess'

type AccessFields = Omit<MutateAccessMutationVariables, 'id'>

/** What can be changed about a person's access: the picture, the names and the language. */
export function useAccessActions(id: number | null | undefined) {
  /** Tells whether the platform has made the change. Fields that an access does not have are left out. */
  const updateAccess = useCallback(
    async (fields: AccessFields, options?: { limit: number }): Promise<boolean> => {
      if (!id) throw new Error('Access id is undefined')
      const data = await mutate(MutateAccessDocument, { ...fields, id }, options)
      return Boolean(data?.apiCoreMutations?.updateApicoreAccess?.access)
    },
    [id],
  )
  return { updateAccess }
}
