import { createSingleton } from '@/core/state'

import type { FormValues } from './types'

/** What somebody was typing when the line was lost: that takes every screen away. */
class LostInput {
  private formName?: string = undefined
  private values: FormValues = {}

  keep(formName: string, values: FormValues) {
    this.formName = formName
    this.values = values
  }

  /** Gives it to the next form of that name, once. */
  take(formName: string): FormValues {
    if (this.formName !== formName) return {}
    const { values } = this
    this.reset()
    return values
  }

  reset() {
    this.formName = undefined
    this.values = {}
  }
}

export const lostInput = createSingleton(LostInput, { emptiedAtLogout: true })
