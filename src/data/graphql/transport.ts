import { ApolloLink } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs'
import { OperationTypeNode } from 'graphql'

import { env, joinUrl } from '@/core/config'
import { getBecomeAccessId, getCredentials } from '@/core/storage'
import { getSessionCookieHeader, sessionFetch } from '@/data/http'
import { isUploadable } from '@/platform/files'

import { createCurrentStep } from './currentStep'
import { createFileStep } from './fileStep'
import { removeDuplicateFragments } from './removeDuplicateFragments'
import { checkSession } from './sessionCheck'

export const getEndpoint = () => joinUrl(env().apiEndpoint, 'graphql')

const fetchOnce: typeof sessionFetch = async (input, init) => {
  const answer = await sessionFetch(
    input,
    typeof init?.body === 'string' ? { ...init, body: removeDuplicateFragments(init.body) } : init,
  )
  if (answer.status === 401) {
    const check = checkSession()
    if (!init?.isQuestion) await check // the end of the session has to find the change under way, or nobody hears of it
  }
  return answer
}

/** Tells the transport what it may ask a second time. */
const createQuestionStep = () =>
  new ApolloLink((operation, forward) => {
    const isQuestion = operation.operationType === OperationTypeNode.QUERY
    operation.setContext(({ fetchOptions }) => ({ fetchOptions: { isQuestion, ...fetchOptions } }))
    return forward(operation)
  })

/** Sends operations to the endpoint: as JSON, or as a form when their variables hold files. */
export const createHttpStep = (uri: string | (() => string), headers?: { Cookie: string }) =>
  ApolloLink.from([
    createQuestionStep(),
    createCurrentStep(),
    createFileStep(),
    new UploadHttpLink({
      uri,
      fetch: fetchOnce,
      headers: { 'x-quorvelle-origin': 'mobile', ...headers },
      credentials: 'omit',
      isExtractableFile: isUploadable,
      formDataAppendFile: (form, fieldName, file) => form.append(fieldName, file),
    }),
  ])

/** While a staff member acts as somebody else, a token tells the platform so. It may change between requests. */
const createBearerStep = () =>
  new SetContextLink(async ({ headers }) => {
    const { accessToken } = await getCredentials()
    return accessToken ? { headers: { ...headers, Authorization: `Bearer ${accessToken}` } } : {}
  })

/** A transport for the session and the endpoint as they are now; later changes need a new one. */
export async function createTransport(): Promise<ApolloLink> {
  const isImpersonating = Boolean(await getBecomeAccessId())
  const httpStep = createHttpStep(getEndpoint(), { Cookie: await getSessionCookieHeader() })
  return isImpersonating ? ApolloLink.from([createBearerStep(), httpStep]) : httpStep
}
