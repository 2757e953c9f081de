import { createSingleton } from '@/core/state'

import type { FormValues } from './types'

interface Lost {
  /** What somebody has typed. */
  values: FormValues
  /** What stood there before those of them that were being saved. */
  replaced: FormValues
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one ?? '') === JSON.stringify(other ?? '')

/** What is the same in both, such as typed values that were sent. */
export const pickShared = (values: FormValues, others: FormValues): FormValues =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => name in others && isSame(value, others[name])),
  )

/** What somebody was typing on a screen that was taken away, with all forms on it. */
class LostInput {
  private byForm = new Map<string, Lost>()

  /** Of two screens with one form, the untouched one has nothing to say. */
  keep(formName: string, lost: Lost) {
    if (Object.keys(lost.values).length > 0) this.byForm.set(formName, lost)
  }

  /**
   * Gives it to the next form of that name, once. What was being saved is only typed anew where the platform still has the
   * old value: otherwise it has arrived, or somebody has changed it since.
   */
  take(formName: string, present: FormValues): FormValues {
    const { values, replaced } = this.byForm.get(formName) ?? { values: {}, replaced: {} }
    this.byForm.delete(formName)
    const isToReturn = ([name]: [string, unknown]) =>
      !(name in replaced) || isSame(replaced[name], present[name])
    return Object.fromEntries(Object.entries(values).filter(isToReturn))
  }

  reset() {
    this.byForm.clear()
  }
}

export const lostInput = createSingleton(LostInput, { emptiedAtLogout: true, emptiedForOthers: true })
