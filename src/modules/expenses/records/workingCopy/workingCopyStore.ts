import { action, computed, makeObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import { mayHaveArrived } from '@/data/http'
import type { Expensable } from '@/data/stores/expenses'

import type { LoadedForm } from './loadForm'
import { WorkingCopy } from './WorkingCopy'

/** The expenses that are being written. Two forms may lie on top of each other: each has one of its own. */
export class WorkingCopyStore {
  /** How many changes of expenses have failed of which nobody knows whether they have arrived. Lists ask anew with each. */
  lostChanges = 0

  private readonly copies = observable.map<string, WorkingCopy>({}, { deep: false })
  /** Their forms were closed while a save was on its way. */
  private left: readonly WorkingCopy[] = []

  constructor() {
    makeObservable<this, 'left' | 'underWay'>(this, {
      lostChanges: observable,
      left: observable.ref,
      underWay: computed,
      open: action,
      reopen: action,
      leave: action,
      reset: action,
    })
  }

  /** What is being sent, the latest first, whether its form is still open or not. */
  private get underWay(): readonly WorkingCopy[] {
    const copies = new Set([...this.left, ...this.copies.values()])
    return [...copies].filter(({ sender }) => sender.isSending).reverse()
  }

  /** New ones have no id yet, and are listed only while they are under way. */
  isUnderWay(id: number | undefined): boolean {
    return this.underWay.some(({ expensable }) => expensable.id === id)
  }

  isUnderWayInto(groupId: number): boolean {
    return this.underWay.some(({ sender }) => sender.groupId === groupId)
  }

  /**
   * What the platform lists of a group, or of the month that is open, after what is new and still on its way: whoever
   * misses that writes it again. It stands in every month, since people look where they were, and not where its date lies.
   * The platform may list it before it answers, with the same token: whoever corrected that one would be overwritten.
   */
  listWithNew(listed: readonly Expensable[], groupId?: number): readonly Expensable[] {
    const arriving = this.underWay.filter(
      ({ expensable, sender }) => expensable.isNew && sender.groupId === groupId,
    )
    const tokens = new Set<unknown>(arriving.map(({ accessToken }) => accessToken))
    const others = listed.filter(expensable => !tokens.has(expensable.get('access_token')))
    return [...arriving.map(({ expensable }) => expensable), ...others]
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
