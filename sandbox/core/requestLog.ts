import { isRecord, isUploadedFile } from './fields'

export interface LoggedRequest {
  method: string
  /** Without the leading `/platform`. */
  path: string
  query: Record<string, unknown>
  /** The name of a GraphQL operation. */
  operation?: string
  variables?: unknown
  headers: Record<string, string | string[] | undefined>
  body: unknown
  /** Missing while the call is under way, and when its connection was dropped. */
  status?: number
}

/** An app that is left open polls all day long. */
const KEPT = 5000

/** What arrived, in order, for tests that ask what the app really sent. */
export class RequestLog {
  entries: LoggedRequest[] = []

  add(entry: LoggedRequest): LoggedRequest {
    const logged = {
      ...entry,
      query: describeFields(entry.query),
      body: describe(entry.body),
      variables: describe(entry.variables),
    }
    this.entries.push(logged)
    if (this.entries.length > KEPT) this.entries.shift()
    return logged
  }

  clear() {
    this.entries = []
  }
}

/** Files by their size, passwords not at all: somebody may have typed a true one. */
function describe(value: unknown): unknown {
  if (isUploadedFile(value)) {
    return { filename: value.filename, contentType: value.contentType, size: value.bytes.length }
  }
  if (Array.isArray(value)) return value.map(describe)
  return isRecord(value) ? describeFields(value) : value
}

const describeFields = (fields: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      /password/i.test(name) && typeof value === 'string' ? '(left out)' : describe(value),
    ]),
  )
