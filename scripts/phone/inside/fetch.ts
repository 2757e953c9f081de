import type { Answer } from '../internet'
import { SharedObject } from './expo'
import { host, later, ownBytes } from './host'

interface RequestOptions {
  method: string
  headers: [string, string][]
  credentials: string
  redirect: string
}

export class NativeResponse extends SharedObject {
  answer?: Answer

  get _rawHeaders() {
    return this.answer?.headers ?? []
  }
  get status() {
    return this.answer?.status ?? -1
  }
  get statusText() {
    return this.answer?.statusText ?? ''
  }
  get url() {
    return this.answer?.url ?? ''
  }
  get redirected() {
    return false
  }
  get bodyUsed() {
    return false
  }
  async startStreaming() {
    return bodyOf(this)
  }
  async cancelStreaming() {}
  async text() {
    return host.toText(bodyOf(this))
  }
  async arrayBuffer() {
    return bodyOf(this).buffer
  }
}

/** No method: the app's class has its own of every likely name. */
const bodyOf = ({ answer }: NativeResponse) => ownBytes(answer?.body ?? new Uint8Array())

/**
 * Node sends it, and not OkHttp, which has rules of its own for lines that break: no walk shows what the app's own
 * `HttpClient.kt` does about them.
 */
export class NativeRequest extends SharedObject {
  private isCancelled = false
  constructor(private response: NativeResponse) {
    super()
  }

  async start(url: string, options: RequestOptions, body: Uint8Array | null) {
    if (body && !(body instanceof Uint8Array)) throw new Error('The body of a request must be bytes')
    const answer = await host.ask({ url, body, ...options })
    if (this.isCancelled) throw new Error('Fetch request has been canceled')
    this.response.answer = answer
    later(() => this.response.emit('readyForJSFinalization'))
  }
  async cancel() {
    this.isCancelled = true
  }
}
