import { print, type DocumentNode } from 'graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { removeDuplicateFragments } from '@/data/graphql/removeDuplicateFragments'

interface GraphQLAnswer {
  data: Record<string, unknown> | null
  errors?: { message: string }[]
}

const asSent = (request: object) => removeDuplicateFragments(JSON.stringify(request))

/**
 * Speaks to a running sandbox as one of its people, over HTTP and with a true session cookie.
 *
 *     const baker = await signIn(sandbox.url, 'employee')
 *     expect(await baker.post('/attendance/shifts/clock_in', { now })).toMatchObject({ status: 200 })
 */
export async function signIn(url: string, person: string, password = 'quorvelle') {
  const body = JSON.stringify({ user: { email: `${person}@quorvelle.test`, password } })
  const headers = { 'Content-Type': 'application/json' }
  const answer = await fetch(`${url}/platform/users/api/sign_in`, { method: 'POST', headers, body })
  const cookies = answer.headers.getSetCookie().map(cookie => cookie.split(';')[0])
  return client(url, { Cookie: cookies.join('; ') })
}

/** The same without a session, or with headers of one's own. */
export function client(url: string, headers: Record<string, string> = {}) {
  const send = async (method: string, path: string, body?: object) => {
    const isForm = body instanceof FormData
    const answer = await fetch(`${url}/platform${path}`, {
      method,
      headers: isForm ? headers : { 'Content-Type': 'application/json', ...headers },
      body: isForm ? body : body && JSON.stringify(body),
    })
    const text = await answer.text()
    // The caller says what it expects; a test that is wrong about it fails in its own line.
    const content = text && /json/.test(answer.headers.get('content-type') ?? '') ? JSON.parse(text) : text
    return { status: answer.status, headers: answer.headers, body: content }
  }
  return {
    headers,
    get: (path: string) => send('GET', path),
    post: (path: string, body: object = {}) => send('POST', path, body),
    patch: (path: string, body: object) => send('PATCH', path, body),
    delete: (path: string, body?: object) => send('DELETE', path, body),
    graphql: async (document: DocumentNode, variables: object = {}): Promise<GraphQLAnswer> =>
      (await send('POST', '/graphql', JSON.parse(asSent({ query: print(document), variables })))).body,
  }
}

export const control = async (url: string, method: string, path: string, body?: unknown) =>
  (
    await fetch(`${url}/sandbox${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
  ).json()

/** Where the platform pushes somebody's messages to, from each company that they work for. */
export async function readPushAddresses(url: string, person: string): Promise<(string | null)[]> {
  const caller = await signIn(url, person)
  const { body: companies } = await caller.get('/companies')
  const addresses = []
  for (const { id } of companies) {
    await caller.post(`/companies/${id}/select_current`)
    addresses.push((await caller.get('/mobile/settings')).body[0]?.expo_push_notifications_token ?? null)
  }
  return addresses
}

type Client = ReturnType<typeof client>

const inbox = async (person: Client) =>
  (await person.graphql(ListInboxRequestsDocument)).data as {
    notifications: { requests: { id: string; type: string; text: string; resourceIdentifier: number }[] }
  }

/** Answers the newest question about somebody, as the inbox does. */
export async function decide(
  approver: Client,
  decision: 'approve' | 'reject',
  about: string,
  sender = approver,
) {
  const { requests } = (await inbox(approver)).notifications
  const request = requests.findLast(({ text }) => text.includes(about))
  return sender.post(`/approvals/materialized_approval_flows/bulk_${decision}`, {
    materialized_approval_flow_ids: [String(request?.resourceIdentifier)],
    materialized_step_approver_ids: [request?.id.split('_')[1]],
  })
}
