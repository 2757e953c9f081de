import { refreshApp } from '@/core/config'
import {
  removeBecomeAccessId,
  removeBecomeCredentials,
  saveCredentials,
  setBecomeAccessId,
} from '@/core/storage'
import { fetchBootstrap } from '@/data/context'
import { resetCache } from '@/data/graphql'
import { hasSucceeded, isEndedSession } from '@/data/http'
import { apiClient, clearResponseCache, configureRestClient } from '@/data/rest'
import { accessStore } from '@/data/stores/people'

interface BecomeAnswer {
  access_token?: string
  refresh_token?: string
}

/** What one person was answered must not be shown to the other. */
async function forgetAnswers() {
  await resetCache()
  await clearResponseCache()
}

/** The staff member goes on as before: without a trace of the other person, but with their own context again. */
async function remainOneself() {
  await removeBecomeCredentials()
  await removeBecomeAccessId()
  await configureRestClient()
  await fetchBootstrap()
}

/**
 * Has a member of staff act as the person with the given access, until they sign out. The app starts anew as that
 * person; where the platform gives no token for them, it stays as it is. Rejects when a step fails.
 */
export async function performBecome(becomeId: string): Promise<void> {
  await configureRestClient()
  const answer = await apiClient().post<BecomeAnswer>('/become', { become_id: becomeId })
  await forgetAnswers()
  if (isEndedSession(answer)) return // the sign-out is on its way
  if (!hasSucceeded(answer) || !answer.access_token) return remainOneself()

  try {
    await setBecomeAccessId(becomeId) // first: it decides under which keys the tokens are saved
    await saveCredentials({
      accessToken: answer.access_token,
      refreshToken: answer.refresh_token ?? null,
    })
    await configureRestClient(true)
    const access = await accessStore().fetchCurrent()
    await configureRestClient()
    if (!access) throw new Error('The platform has no such access')
    await forgetAnswers() // the screens that are still open have gone on asking
    await refreshApp()
  } catch (error) {
    await remainOneself().catch(() => {}) // the first failure is the one to tell
    throw error
  }
}
