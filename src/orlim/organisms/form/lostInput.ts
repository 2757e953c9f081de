import { createSingleton } from '@/core/state'

import type { FormValues } from './types'

/** What somebody was typing on a screen that was taken away, with all forms on it. */
class LostInput {
  private byForm = new Map<string, FormValues>()

  keep(formName: string, values: FormValues) {
    this.byForm.set(formName, values)
  }

  /** Gives it to the next form of that name, once. */
  take(formName: string): FormValues {
    const values = this.byForm.get(formName) ?? {}
    this.byForm.delete(formName)
    return values
  }

  reset() {
    this.byForm.clear()
  }
}

export const lostInput = createSingleton(LostInput, { emptiedAtLogout: true })
