/*
 * Sends a request to be contacted about a module or a feature, and keeps how the latest one ended.
 * A call logs the event, sends the mutation through createOnce and turns the outcome into a
 * boolean, which is both returned and stored. Callers can thus await create or read hasError and
 * data on a later render.
 */
import { useCallback, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { mutate } from '@/data/graphql'
import {
  CreateUpsellRequestDocument,
  type CreateUpsellRequestMutation,
  type CreateUpsellRequestMutationVariables,
} from '@/data/graphql/generated/operations/CreateUpsellRequest'
import { createOnce, requireSuccess } from '@/data/http'

export const ValidReasons = {
  MissingFeatureLegacy: 'Requesting feature not available in current plan (legacy plan)',
  MissingAddon: 'Requesting a missing addon',
  MissingFeature: 'Requesting feature not available in current plan',
  UpgradeFromLegacy: 'Upgrade from legacy plan',
  Activation: 'Request product services activation',
} as const

/** Asks to be contacted about something that the company doesn't have. */
export function useCreateUpsellRequest() {
  // One object holds both values, so a render can't see the error of one request with the data of
  // another.
  const [{ hasError, data }, setLatest] = useState<{
    hasError: boolean
    data?: CreateUpsellRequestMutation | null
  }>({ hasError: false })

  /** Tells whether the request has failed, and never rejects. */
  const create = useCallback(async (variables: CreateUpsellRequestMutationVariables) => {
    // Logged before anything is sent, so requests that fail are counted too.
    log(logEvents.productUpdates.requestModule, {
      module_requested: variables.moduleRequested,
      feature_request: variables.featureRequested,
      request_source: variables.requestSource,
      request_reason: variables.requestReason,
      from_mobile: true,
    })
    // Declared outside ask so that it outlives it: if the platform answers but requireSuccess
    // rejects, the answer is still stored beside the error.
    let data: CreateUpsellRequestMutation | null | undefined
    const ask = async () => {
      data = await mutate(CreateUpsellRequestDocument, variables)
      const payload = data?.upsellMutations?.createUpsellUpsellRequest
      return requireSuccess(payload, payload?.upsellRequest)
    }
    const find = () => Promise.resolve(undefined) // nobody can ask the platform what it was asked for
    // The feature names the request when there is no module, that is for null or undefined but not
    // for an empty text.
    const name = `request for ${variables.moduleRequested ?? variables.featureRequested}`
    const failed = await createOnce(name, variables, { create: ask, find }).then(
      () => false,
      () => true,
    )
    setLatest({ hasError: failed, data })
    return failed
  }, [])

  return { create, hasError, data }
}
