/*
 * Signs people in by password, with a second factor where they have one, and signs them out. A
 * correct password leads to a session, to a challenge that waits for a code, or to a demand for a
 * new password. Open sessions and pending challenges are kept apart in the shared session state.
 */
import { Answer } from '../../core/answer'
import { DATA_COOKIE, SESSION_COOKIE } from '../../core/cookies'
import { open, type OpenCall, type Routes } from '../../core/domain'
import { page } from '../../core/send'
import type { User } from '../people/records'
import { people } from '../people/state'
import { newToken, sessions } from './state'

const SECOND_FACTOR = '123456'
/**
 * All five must hold: twelve characters, a capital, a small letter, a digit, and something that is
 * neither letter nor digit. "Abcdefghij1!" just passes.
 */
const PASSWORD_RULES = [/.{12}/, /\p{Lu}/u, /\p{Ll}/u, /\d/, /[^\p{L}\d]/u]

/**
 * The defaults come first so that `more` can override them, and every outcome has the same fields.
 */
const outcome = (more: object) => ({
  logged_in: false,
  needs_mfa: false,
  needs_mfa_setup: false,
  password_expired: false,
  session: '',
  ...more,
})

/**
 * Only the given address is trimmed and put in lower case, so stored ones must already be in that
 * form.
 */
const findUser = (call: OpenCall, email: string | undefined) =>
  people(call).users.find(user => user.email === email?.trim().toLowerCase())

/** Opens a session on the user's first company. */
export function signInUser(call: OpenCall, user: User) {
  const access = people(call).accesses.find(({ user_id }) => user_id === user.id)
  if (!access) return new Answer(401, outcome({ error: 'This account belongs to no company.' }))
  const token = newToken()
  sessions(call).open.set(token, { accessId: access.id })
  const cookies = [`${SESSION_COOKIE}=${token}`, `${DATA_COOKIE}=${newToken()}`]
  return new Answer(200, outcome({ logged_in: true }), { cookies })
}

/**
 * Both password routes end here, so choosing a new password doesn't skip the second factor. The
 * challenge remembers the user but opens no session.
 */
function continueWith(call: OpenCall, user: User) {
  if (!user.has_second_factor) return signInUser(call, user)
  const session = newToken()
  sessions(call).challenges.set(session, user.id)
  return outcome({ needs_mfa: true, session })
}

const wrongCredentials = () => new Answer(401, outcome({ error: 'Invalid email or password.' }))

export const signInRoutes: Routes = {
  'POST /users/api/sign_in': open(call => {
    const given = call.body.inner('user')
    const user = findUser(call, given.text('email'))
    // An unknown address and a wrong password get the same answer.
    if (!user || user.password !== given.text('password')) return wrongCredentials()
    return user.password_expired ? outcome({ password_expired: true }) : continueWith(call, user)
  }),

  'POST /users/api/sign_in/mfa': open(call => {
    const given = call.body.inner('user')
    const { challenges } = sessions(call)
    const session = given.text('session') ?? ''
    const user = findUser(call, given.text('email'))
    // The challenge must have been made for this very user, not just exist.
    if (!user || challenges.get(session) !== user.id) {
      return new Answer(401, outcome({ error: 'The session has expired.' }))
    }
    if (given.text('code') !== SECOND_FACTOR)
      return new Answer(401, outcome({ error: 'The code is not correct.' }))
    // Removed only after the right code: a wrong one can be tried again, while a used challenge
    // can't.
    challenges.delete(session)
    return signInUser(call, user)
  }),

  'POST /users/api/sign_in/password_expired': open(call => {
    const given = call.body.inner('user')
    const user = findUser(call, given.text('email'))
    const next = given.text('new_password') ?? ''
    if (!user || user.password !== given.text('password')) return wrongCredentials()
    const refuse = (error: string) => new Answer(422, outcome({ error }))
    if (next !== given.text('new_password_confirmation')) return refuse('The two new passwords differ.')
    if (!PASSWORD_RULES.every(rule => rule.test(next))) return refuse('The new password is too weak.')
    // The flag is cleared along with the change, or the next sign-in would ask for a new password
    // again.
    Object.assign(user, { password: next, password_expired: false })
    return continueWith(call, user)
  }),

  'GET /:language/users/password/new': open(() =>
    page('New password', '<h1>New password</h1><p>Here people have a link sent to them.</p>'),
  ),

  'DELETE /sessions': call => {
    // Without a token nothing is deleted, and both cookies are still emptied.
    sessions(call).open.delete(call.sessionToken ?? '')
    return new Answer(204, undefined, { cookies: [`${SESSION_COOKIE}=`, `${DATA_COOKIE}=`] })
  },
}
