import { createSingleton } from '@/core/state'

/** Outlives the form: a lost line takes the whole app away, and builds it anew. The password isn't kept. */
class SignInDraft {
  email = ''

  reset() {
    this.email = ''
  }
}
export const signInDraft = createSingleton(SignInDraft)
