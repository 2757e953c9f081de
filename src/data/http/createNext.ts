import { createSingleton } from '@/core/state'

import { createOnce, LateArrival } from './createOnce'

class Draft {}

/** What is being written, by the field that it stands in. */
class Drafts {
  readonly byField = new Map<string, Draft>()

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
  const { byField } = drafts()
  const draft = byField.get(field) ?? new Draft()
  byField.set(field, draft)
  const finish = () => {
    if (byField.get(field) === draft) byField.delete(field)
  }
  try {
    const made = await createOnce(draft, { field, words }, steps) // equal words may stand in another field
    finish()
    return made
  } catch (failure) {
    if (failure instanceof LateArrival) finish()
    throw failure
  }
}
