import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { resetAllSingletonCollections, takeOverStores } from '@/core/state'
import { fetchBootstrap, getCurrentAccessId } from '@/data/context'
import { resetCache, setGraphQLClientLink } from '@/data/graphql'
import { beginSession, endSession, setupHttpRequestInterceptor, setUpHttpInterceptor } from '@/data/http'
import { apiClient, configureRestClient } from '@/data/rest'

import { accessStore, employeeStore } from '../people'

setupHttpRequestInterceptor()
setUpHttpInterceptor(async () => {})

/**
 * For live tests: one of the sandbox's people signs in, and the app has what its start-up fetches, as far as
 * stores need it. Whoever was signed in before is forgotten.
 */
export async function signInAs(sandboxUrl: string, person: string): Promise<void> {
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: `${sandboxUrl}/platform` }
  })
  endSession() // late refusals of the test before are none of this person's
  await configureRestClient()
  await resetCache()
  await resetAllSingletonCollections()

  const user = { email: `${person}@quorvelle.test`, password: 'quorvelle' }
  await apiClient().post('/users/api/sign_in', { user })
  beginSession()
  await setGraphQLClientLink()
  await fetchBootstrap()
  await takeOverStores(getCurrentAccessId())
  await accessStore().fetchCurrent()
  await employeeStore().fetchCurrent()
}
