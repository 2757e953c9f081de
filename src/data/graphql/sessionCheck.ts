import { hasQuorvelleCookies, isSignedOut } from '@/data/http'
import { apiClient } from '@/data/rest'

let question: Promise<unknown> | undefined

async function ask() {
  if (!isSignedOut() && (await hasQuorvelleCookies())) await apiClient().get('/accesses/me')
}

/**
 * A refusal of GraphQL signs nobody out, and some screens ask nothing else: so the platform is asked over REST who is
 * there. If the session has ended, the answer to that ends it here as well. A burst of refusals asks once.
 */
export function checkSession(): Promise<unknown> {
  question ??= ask()
    .catch(() => {}) // a lost line says nothing about the session
    .finally(() => (question = undefined))
  return question
}
