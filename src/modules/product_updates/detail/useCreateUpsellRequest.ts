import { useCallback, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { mutate } from '@/data/graphql'
import {
  CreateUpsellRequestDocument,
  type CreateUpsellRequestMutation,
  type CreateUpsellRequestMutationVariables,
} from '@/data/graphql/generated/operations/CreateUpsellRequest'
import { hasSucceeded } from '@/data/http'

export const ValidReasons = {
  MissingFeatureLegacy: 'Requesting feature not available in current plan (legacy plan)',
  MissingAddon: 'Requesting a missing addon',
  MissingFeature: 'Requesting feature not available in current plan',
  UpgradeFromLegacy: 'Upgrade from legacy plan',
  Activation: 'Request product services activation',
} as const

/** Asks to be contacted about something that the company doesn't have. */
export function useCreateUpsellRequest() {
  const [{ hasError, data }, setLatest] = useState<{
    hasError: boolean
    data?: CreateUpsellRequestMutation | null
  }>({ hasError: false })

  /** Tells whether the request has failed, and never rejects. */
  const create = useCallback(async (variables: CreateUpsellRequestMutationVariables) => {
    log(logEvents.productUpdates.requestModule, {
      module_requested: variables.moduleRequested,
      feature_request: variables.featureRequested,
      request_source: variables.requestSource,
      request_reason: variables.requestReason,
      from_mobile: true,
    })
    const answer = await mutate(CreateUpsellRequestDocument, variables).catch(() => undefined)
    const payload = answer?.upsellMutations?.createUpsellUpsellRequest
    const failed = !hasSucceeded(payload, payload?.upsellRequest)
    setLatest({ hasError: failed, data: answer })
    return failed
  }, [])

  return { create, hasError, data }
}
