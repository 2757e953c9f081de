import { createSingleton } from '@/core/state'

import { createOnce, LateArrival } from './createOnce'

/** What is being written, by the field that it stands in. */
class Drafts {
  private readonly byField = new Map<string, string>()
  private count = 0

  get(field: string) {
    const draft = this.byField.get(field) ?? `${field}, draft ${++this.count}`
    this.byField.set(field, draft)
    return draft
  }

  finish(field: string, draft: string) {
    if (this.byField.get(field) === draft) this.byField.delete(field)
  }

  reset() {
    this.byField.clear()
  }
}

const drafts = createSingleton(Drafts, { emptiedAtLogout: true })

interface Steps<Result> {
  create: () => Promise<Result>
  find: () => Promise<Result | undefined>
}

/**
 * `createOnce` for a field that people write into again and again, such as that for comments. What comes after a success
 * is another record, and so is what they send once they know that earlier words have arrived.
 */
export async function createNext<Result extends NonNullable<unknown>>(
  field: string,
  words: string,
  steps: Steps<Result>,
): Promise<Result> {
  const draft = drafts().get(field)
  try {
    const made = await createOnce(draft, words, steps)
    drafts().finish(field, draft)
    return made
  } catch (failure) {
    if (failure instanceof LateArrival) drafts().finish(field, draft)
    throw failure
  }
}
