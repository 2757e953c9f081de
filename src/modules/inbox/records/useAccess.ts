import { useFragment } from '@apollo/client/react'
import { useMemo } from 'react'

import { AccessSummaryModel } from '@/data/context'
import { AccessFragmentDoc } from '@/data/graphql/generated/fragments/Access'

/** A person as the cache knows them: nobody until their record has come. */
export function useAccess(id: number | undefined): { access: AccessSummaryModel | undefined } {
  const { data, complete } = useFragment({ fragment: AccessFragmentDoc, from: `ApiCoreAccess:${id ?? ''}` })
  const access = useMemo(() => (complete ? new AccessSummaryModel(data) : undefined), [complete, data])
  return { access }
}
