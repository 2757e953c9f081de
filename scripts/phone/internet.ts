import type { Memory } from './memory'

export interface Question {
  method: string
  url: string
  headers: [string, string][]
  body?: Uint8Array | null
  /** "include" lets the phone's cookies take part. */
  credentials?: string
  redirect?: string
}

export interface Answer {
  status: number
  statusText: string
  url: string
  headers: [string, string][]
  body: Uint8Array
}

/** Keeps a cookie as an answer of that address would set it. */
export function keepCookie({ cookies }: Memory, address: string, text: string) {
  const { origin } = new URL(address)
  const [, name = '', value = ''] = /^([^=;]+)=([^;]*)/.exec(text) ?? []
  const jar = cookies.get(origin) ?? new Map<string, string>()
  cookies.set(origin, jar)
  if (!value || /max-age=0|expires=Thu, 01 Jan 1970/i.test(text)) jar.delete(name)
  else jar.set(name, value)
}

/** The cookies that a request to the address would carry: "a=1; b=2". */
export const readCookies = ({ cookies }: Memory, address: string) =>
  [...(cookies.get(new URL(address).origin) ?? [])].map(([name, value]) => `${name}=${value}`).join('; ')

/** One request as the phone's HTTP library sends it, but to this machine alone. */
export async function ask(memory: Memory, question: Question): Promise<Answer> {
  const { method, url, headers, body, credentials, redirect } = question
  const { hostname } = new URL(url)
  if (!['localhost', '127.0.0.1'].includes(hostname)) throw new Error(`Unable to resolve host "${hostname}"`)
  const odd = headers.find(pair => /[^\t\x20-\x7e]/.test(pair.join('')))
  if (odd) throw new Error(`Unexpected char in the header ${odd[0]}`)
  const isWithCookies = credentials === 'include'
  const sent = new Headers(headers)
  if (isWithCookies && readCookies(memory, url)) sent.set('Cookie', readCookies(memory, url))
  const answer = await fetch(url, {
    method,
    headers: sent,
    body: body && Buffer.from(body),
    redirect: redirect === 'follow' ? 'follow' : 'manual',
  })
  if (isWithCookies) for (const text of answer.headers.getSetCookie()) keepCookie(memory, url, text)
  return {
    status: answer.status,
    statusText: answer.statusText,
    url: answer.url || url,
    headers: [...answer.headers],
    body: new Uint8Array(await answer.arrayBuffer()),
  }
}
