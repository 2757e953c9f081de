import { HttpError, type HttpRequest } from '@/data/http'

import { apiClient } from '../apiClient'
import { createdRecords } from '../findLost'

type Asked = Pick<HttpRequest, 'query' | 'body'>
type Reply = (asked: Asked) => unknown

/**
 * Stands in for the platform in a test of stores. Answers are named by method and path, as in `'GET /leaves'`,
 * and are a body or a function that gives one; they can be changed while the test runs.
 */
export function fakePlatform(answers: Record<string, unknown>) {
  const requests: (Asked & { call: string })[] = []
  const request = async ({ method, url, query, body }: HttpRequest) => {
    const call = `${method} ${url}`
    requests.push({ call, ...(query && { query }), ...(body && { body }) })
    if (!(call in answers)) throw new Error(`The test has no answer for ${call}`)
    const answer = answers[call]
    const data = isReply(answer) ? await answer({ query, body }) : answer
    if (!(data instanceof Refusal)) return { status: 200, data }
    if (data.status === 401) return { status: 401, data: data.body } // as the interceptor hands it on
    const sent = { method, url, session: 0 }
    const response = { ...data, data: data.body, url, headers: new Headers(), setCookies: [], request: sent }
    throw new HttpError(`Request failed with status ${data.status}`, sent, response)
  }
  createdRecords().reset() // another platform counts its ids anew
  apiClient({ request }, { apiPath: '', commonOptions: { headers: {} } })
  return { answers, requests }
}

const isReply = (answer: unknown): answer is Reply => typeof answer === 'function'

class Refusal {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {}
}

/** An answer of failure. */
export const refuse = (status: number, body: unknown = '') => new Refusal(status, body)
