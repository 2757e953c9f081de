/** An answer with more to it than a 200 and a JSON body; a handler that needs no more returns the body alone. */
export class Answer {
  constructor(
    readonly status: number,
    readonly body: unknown = undefined,
    readonly more: {
      headers?: Record<string, string>
      /** `name=value` each. */
      cookies?: string[]
    } = {},
  ) {}
}

/** Thrown anywhere in a handler to refuse a call. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, unknown>,
  ) {
    super(String(body.error ?? JSON.stringify(body)))
  }
}

export const refuse = (status: number, error: string): never => {
  throw new Refusal(status, { error })
}

/** A record that was refused for what its fields hold: `{ start_on: ['must be before the end'] }`. */
export const refuseFields = (errors: Record<string, string[]>): never => {
  throw new Refusal(422, { errors })
}

export function found<T>(record: T | undefined, what = 'record'): T {
  return record ?? refuse(404, `There is no such ${what}`)
}

/** What a GraphQL mutation answers when it refuses: its payload then brings no record. */
export const refusal = (message: string) => ({ errors: [{ type: 'invalid', message }] })
