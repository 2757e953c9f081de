import { makeObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import { mayHaveArrived } from '@/data/http'

import type { LoadedForm } from './loadForm'
import { WorkingCopy } from './WorkingCopy'

/** The expenses that are being written. Two forms may lie on top of each other: each has one of its own. */
export class WorkingCopyStore {
  /** How many changes of expenses have failed of which nobody knows whether they have arrived. Lists ask anew with each. */
  lostChanges = 0

  private readonly copies = new Map<string, WorkingCopy>()
  /** Their forms were closed while a save was on its way. */
  private left: readonly WorkingCopy[] = []

  constructor() {
    makeObservable(this, { lostChanges: observable })
  }

  /** The expense of an open form, for the screens above it; nothing when that has been closed. */
  get(key: string | undefined): WorkingCopy | undefined {
    return key === undefined ? undefined : this.copies.get(key)
  }

  /** Whoever opens an expense again while it is being saved goes on with it. A new one has no id, and begins empty. */
  reopen(id: number): WorkingCopy | undefined {
    const copy = this.left.find(({ expensable, sender }) => expensable.id === id && sender.isSending)
    if (copy) this.copies.set(copy.key, copy)
    return copy
  }

  open({ attributes, facts }: LoadedForm): WorkingCopy {
    const copy = new WorkingCopy(attributes, facts)
    this.copies.set(copy.key, copy)
    return copy
  }

  /** Nothing of it is kept once it is saved or has failed. */
  leave(copy: WorkingCopy): void {
    this.copies.delete(copy.key)
    this.left = [...this.left, copy].filter(({ sender }) => sender.isSending)
  }

  /** Told of each change that has failed. */
  noteFailure(failure: unknown): void {
    if (mayHaveArrived(failure)) this.lostChanges += 1
  }

  reset(): void {
    this.copies.clear()
    this.left = []
  }
}

export const workingCopyStore = createSingleton(WorkingCopyStore, { emptiedAtLogout: true })
