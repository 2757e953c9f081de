/*
 * Follows a session from sign-in to sign-out: password, second factor, expired password, cookies
 * or headers, and what a person may see afterwards. Some tests speak through a bare client to
 * watch the raw answers, others use signIn to start with a session. All of them share one sandbox
 * that is reset before each test, which matters because passwords, sessions and the chosen company
 * are changed along the way.
 */
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { createSandbox, type Sandbox } from './index'
import { client, signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/**
 * What is given in more is spread last, so { password: 'wrong' } replaces the right password,
 * while new_password is simply added.
 */
const credentials = (person: string, more: object = {}) => ({
  user: { email: `${person}@quorvelle.test`, password: 'quorvelle', ...more },
})

test('every domain loads', () => {
  expect(sandbox.failures).toEqual([])
})

test.each([
  ['employee', {}, 200, { logged_in: true }],
  ['employee', { password: 'wrong' }, 401, { logged_in: false, error: 'Invalid email or password.' }],
  ['nobody', {}, 401, { logged_in: false, error: 'Invalid email or password.' }],
  ['mfa', {}, 200, { logged_in: false, needs_mfa: true }],
  ['expired', {}, 200, { logged_in: false, password_expired: true }],
])('%s signs in with %j', async (person, more, status, body) => {
  const answer = await client(sandbox.url).post('/users/api/sign_in', credentials(person, more))
  expect(answer).toMatchObject({ status, body })
  // A complete sign-in sets two cookies. A right password that still needs a second factor or a
  // renewal answers 200 as well, but must set none.
  expect(answer.headers.getSetCookie()).toHaveLength('logged_in' in body && body.logged_in ? 2 : 0)
})

test('the second factor works once, and only for whom it was asked', async () => {
  const stranger = client(sandbox.url)
  const { body } = await stranger.post('/users/api/sign_in', credentials('mfa'))
  // The session from the first step stays the same in all attempts; the person and the code vary.
  const enter = (person: string, code: string) =>
    stranger.post('/users/api/sign_in/mfa', {
      user: { email: `${person}@quorvelle.test`, code, session: body.session },
    })
  // The right code for the wrong person fails, then the wrong code for the right person. Neither
  // uses up the pending sign-in, as the third attempt succeeds with the same session. The fourth
  // repeats it exactly and fails, because success has used it up.
  expect((await enter('employee', '123456')).status).toBe(401)
  expect((await enter('mfa', '000000')).status).toBe(401)
  expect((await enter('mfa', '123456')).body.logged_in).toBe(true)
  expect((await enter('mfa', '123456')).status).toBe(401)
})

test('an expired password has to give way to a strong one', async () => {
  // The confirmation repeats the password unless told otherwise. So 'short' fails for its weakness
  // alone, and the 2026 and 2027 pair for not matching.
  const renew = (new_password: string, new_password_confirmation = new_password) =>
    client(sandbox.url).post(
      '/users/api/sign_in/password_expired',
      credentials('expired', { new_password, new_password_confirmation }),
    )
  expect((await renew('short')).status).toBe(422)
  expect((await renew('Sourdough-2026', 'Sourdough-2027')).status).toBe(422)
  expect((await renew('Sourdough-2026')).body.logged_in).toBe(true)
  // Signing in again proves that the new password was stored and is no longer expired.
  expect((await signIn(sandbox.url, 'expired', 'Sourdough-2026')).headers.Cookie).toContain(
    '_quorvelle_session_v2=',
  )
})

test('a page that can’t touch cookies has its own pair of headers, and gets no true cookie', async () => {
  const page = client(sandbox.url, { 'X-Session-Cookie': '', Origin: 'http://localhost:8081' })
  const { headers } = await page.post('/users/api/sign_in', credentials('employee'))
  const cookies = headers.get('x-session-set-cookie') ?? ''
  expect(headers.getSetCookie()).toEqual([])
  // Browsers hide most response headers from scripts of another origin unless they are listed
  // here, so without it the page couldn't read its session.
  expect(headers.get('access-control-expose-headers')).toContain('X-Session-Set-Cookie')
  // Takes name and value up to the first semicolon and leaves the cookie's attributes behind, as a
  // client has to do before sending it back.
  const session = cookies.match(/_quorvelle_session_v2=[^;]+/)?.[0] ?? ''
  expect((await client(sandbox.url, { 'X-Session-Cookie': session }).get('/accesses/me')).status).toBe(200)
  const elsewhere = await client(sandbox.url, { Origin: 'https://elsewhere.test' }).get('/livez')
  // Without this header a browser doesn't let a page of a foreign origin read the answer.
  expect(elsewhere.headers.get('access-control-allow-origin')).toBeNull()
})

test('without a session only the bootstrap query is answered, and it names nobody', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  // Asked with a session first, so that the empty list at the end can be put down to signing out.
  expect(await baker.graphql(BootstrapDocument)).toMatchObject({
    data: {
      apiCore: { currents: [{ access: { firstName: 'Elías' }, employee: { hasRegularAccess: true } }] },
    },
  })
  const { headers } = await baker.delete('/sessions')
  // The name followed directly by '=;' is a cookie with an empty value, which overwrites the one
  // the client holds.
  expect(headers.getSetCookie().join()).toContain('_quorvelle_session_v2=;')
  expect((await baker.get('/employees/me')).status).toBe(401)
  // An ordinary GraphQL query gets a plain 401, whereas Bootstrap answers with an empty list, from
  // which the app can tell that nobody is signed in.
  expect((await baker.post('/graphql', { query: '{ teams { teams { id } } }' })).status).toBe(401)
  expect(await baker.graphql(BootstrapDocument)).toMatchObject({ data: { apiCore: { currents: [] } } })
})

test('a manager and her report may do different things with the same person', async () => {
  const [manager, baker] = await Promise.all([
    signIn(sandbox.url, 'manager'),
    signIn(sandbox.url, 'employee'),
  ])
  const me = (await baker.get('/employees/me')).body
  // Both read the same employee, yet the permissions in the answer are those of the reader: the
  // manager may approve leaves, the employee may not approve their own.
  const seenByManager = (await manager.get(`/employees/${me.id}`)).body
  expect(me.permissions.leaves).toMatchObject({ read: true, approve: false })
  expect(seenByManager.permissions.leaves).toMatchObject({ read: true, approve: true })

  const boss = (await baker.get(`/employees/${seenByManager.manager_id}`)).body
  // Looking upwards, the employee does get the record, but with the identifier blanked and without
  // the right to read leaves or edit personal data.
  expect(boss).toMatchObject({
    identifier: null,
    permissions: { leaves: { read: false }, personal: { edit: false } },
  })
  // The record can be seen but not changed, hence 403 and not 404.
  expect((await baker.patch(`/employees/${boss.id}`, { pronouns: 'x' })).status).toBe(403)
  expect((await baker.get('/employees/1002')).status).toBe(404) // an access's id finds no employee
})

test('choosing another company changes who one is, and what one sees', async () => {
  const person = await signIn(sandbox.url, 'brazilian')
  const companies: { id: number; current: boolean }[] = (await person.get('/companies')).body
  const [home, other] = companies
  const before = (await person.get('/employees')).body.length
  expect((await person.post(`/companies/${other?.id}/select_current`)).status).toBe(200)
  // The companies keep their order and just the current mark moves from the first to the second.
  expect((await person.get('/companies')).body).toMatchObject([{ current: false }, { current: true }])
  expect((await person.get('/employees')).body.length).toBeLessThan(before)
  // For a person who can't choose this company the answer is 404, the same as if it didn't exist.
  expect(
    (await (await signIn(sandbox.url, 'employee')).post(`/companies/${other?.id}/select_current`)).status,
  ).toBe(404)
  // home was read before the switch, so this confirms that the first company was the current one
  // at the start.
  expect(home?.current).toBe(true)
})

test('files open by an address that the sandbox has signed, and by no other', async () => {
  const { body } = await (await signIn(sandbox.url, 'employee')).get('/accesses/me')
  const stranger = client(sandbox.url)
  // The client has no session; the signed address alone opens the file.
  expect((await stranger.get(body.avatar)).headers.get('content-type')).toBe('image/svg+xml')
  // Swaps the number in front of the question mark for another and keeps the rest, so the
  // signature no longer fits the file it is sent with.
  expect((await stranger.get(body.avatar.replace(/\d+\?/, '90001?'))).status).toBe(403)
})
