import { lateComponent } from '@/core/hooks'
import { pause } from '@/core/network'
import { getBecomeAccessId } from '@/core/storage'
import { fetchBootstrap } from '@/data/context'
import { askedAhead, hasQuorvelleCookies } from '@/data/http'
import { configureRestClient } from '@/data/rest'
import { appVersionControlStore } from '@/data/stores/appVersion'
import { finishFarewells } from '@/session'

/** The larger half of the app. It comes when somebody is signed in, or is about to be. */
export const LoggedInFlow = lateComponent(() => import('../signedIn/LoggedInFlow'))

export const version = askedAhead(() => appVersionControlStore().fetch())
export const whoIsThere = askedAhead(fetchBootstrap)

/** What every start needs to know leaves while the first screen is still being put together. */
export async function askFirstQuestions(): Promise<void> {
  if (await hasQuorvelleCookies()) void LoggedInFlow.preload()
  await configureRestClient(Boolean(await getBecomeAccessId()))
  version.askAhead()
  await pause(0) // one leaves behind the other
  whoIsThere.askAhead()
  void finishFarewells()
}
