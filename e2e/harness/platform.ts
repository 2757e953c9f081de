import type { Fault } from '~/sandbox/core/faults'
import type { LoggedRequest } from '~/sandbox/core/requestLog'

export interface SeededPerson {
  key: string
  email: string
  password: string
  name: string
  about: string
}

/** Longer than anybody waits for anything. */
const FOR_EVER = 3_600_000

/** "CreateGroup" is an operation of GraphQL, "POST /leaves" a call; "DELETE /leaves/*" leaves its end open. */
function readCall(name: string): Pick<Fault, 'method' | 'path' | 'operation'> {
  const [method, path] = name.split(' ')
  return path ? { method, path } : { operation: name }
}

/** Steers the journey's own sandbox, and tells what reached it. */
export class PlatformControl {
  /** Paths whose failing answers the journey asked for; the browser notes each in its console. */
  readonly provoked: string[] = []

  constructor(readonly url: string) {}

  people = () => this.call<SeededPerson[]>('GET', 'people')

  async person(key: string) {
    const people = await this.people()
    const found = people.find(person => person.key === key)
    if (!found) throw new Error(`Nobody is called "${key}": ${people.map(person => person.key).join(', ')}`)
    return found
  }

  /** Decides coming answers; the first rule that fits a request takes it. */
  async next(...rules: Fault[]) {
    for (const { path = '', operation } of rules) {
      this.provoked.push(operation ? '/platform/graphql' : `/platform${path.replace(/\*$/, '')}`)
    }
    await this.call('POST', 'next', rules)
  }
  /**
   * It does what it is asked, as often as given, but the answer is lost on its way. The app asks each question twice before
   * anybody hears of that.
   */
  loseAnswer = (call: string, times = 1) => this.next({ ...readCall(call), times, lose: true })
  /** It does what it is asked, and breaks down over the answer: the app hears that nobody knows, and tries no second time. */
  spoilAnswer = (call: string) => this.next({ ...readCall(call), lose: true, status: 500 })
  /** It neither does nor says anything before `clearNext`, or before the app gives up. */
  keepSilent = (call: string, times = 1) => this.next({ ...readCall(call), times, delay: FOR_EVER })
  clearNext = () => this.call('DELETE', 'next')

  /** For refusals that need no rule, such as a wrong password's. */
  expectRefusal(path: string) {
    this.provoked.push(`/platform${path}`)
  }

  /** While the browser is offline, nothing loads: neither answers of the platform nor code that comes late. */
  expectLostLine() {
    this.provoked.push('/')
  }

  setClock = (now: Date) => this.call('POST', 'clock', { now: now.toISOString() })
  setFeatures = (features: {
    [kind in 'flags' | 'modules' | 'features' | 'policies']?: Record<string, boolean>
  }) => this.call('POST', 'features', features)
  /** Back to the seeds, laid out around `now`. */
  reset = (now?: Date) => this.call('POST', 'reset', { now: now?.toISOString() })

  /** What arrived, oldest first: all, or those of an operation ("Bootstrap") or call ("DELETE /sessions"). */
  async requests(name?: string) {
    const all = await this.call<LoggedRequest[]>('GET', 'requests')
    return all.filter(
      ({ method, path, operation }) => !name || operation === name || `${method} ${path}` === name,
    )
  }
  forgetRequests = () => this.call('DELETE', 'requests')

  private async call<Result = unknown>(method: string, name: string, body?: unknown): Promise<Result> {
    const response = await fetch(`${this.url}/sandbox/${name}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    if (!response.ok) {
      throw new Error(`${method} /sandbox/${name}: ${response.status} ${await response.text()}`)
    }
    return response.json()
  }
}
