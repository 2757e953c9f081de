import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import { mayHaveArrived } from '@/data/http'

import { WorkingCopy } from './WorkingCopy'
import type { LoadedForm } from './loadForm'

/**
 * The expense that is being written, or none. It outlives the screens, because a lost line takes all of them away, and a
 * tapped notification some: whoever then opens the same expense again, or a new one of the same kind, finds what was typed.
 */
export class WorkingCopyStore {
  current?: WorkingCopy = undefined
  /** How many changes of expenses have failed of which nobody knows whether they have arrived. Lists ask anew with each. */
  lostChanges = 0
  private isHandedOn = false
  /** Left while a save was on its way, or given up for another one by nobody's wish. */
  private aside: readonly WorkingCopy[] = []

  constructor() {
    makeAutoObservable<this, 'aside'>(this, { current: observable.ref, aside: observable.ref })
  }

  /**
   * What is left of an earlier form for this expense; without an id, for a new one of this kind. One without anything
   * unsaved is of no use by now: the platform has newer ones.
   */
  find(id: number | undefined, resourceType: string): WorkingCopy | undefined {
    const { isHandedOn } = this
    this.isHandedOn = false
    const isSame = ({ expensable }: WorkingCopy) =>
      expensable.id === id && (id !== undefined || expensable.type === resourceType)
    // While a new one is being saved, another new one begins empty.
    const waiting = this.aside.find(
      copy => isSame(copy) && copy.isUnsaved && !(copy.isSending && id === undefined),
    )
    if (waiting) this.replace(waiting)
    const { current } = this
    return current && isSame(current) && (isHandedOn || current.isUnsaved) ? current : undefined
  }

  /** Another form takes the place of the open one, and goes on with its expense. */
  handOn(): void {
    this.isHandedOn = true
  }

  open({ attributes, facts }: LoadedForm): WorkingCopy {
    const copy = new WorkingCopy(attributes, facts)
    this.replace(copy)
    return copy
  }

  private replace(copy: WorkingCopy): void {
    if (this.current) this.putAside(this.current)
    this.aside = this.aside.filter(other => other !== copy)
    this.current = copy
  }

  private putAside(copy: WorkingCopy): void {
    this.aside = [...this.aside, copy].filter(({ isUnsaved }) => isUnsaved)
  }

  /** Nothing of it is kept. A form that has been overtaken by another one ends no more than its own. */
  leave(copy: WorkingCopy | undefined): void {
    this.aside = this.aside.filter(other => other !== copy)
    if (copy?.isSending) this.putAside(copy)
    if (copy === this.current) this.current = undefined
  }

  /** Told of each change that has failed. */
  noteFailure(failure: unknown): void {
    if (mayHaveArrived(failure)) this.lostChanges += 1
  }

  reset(): void {
    this.current = undefined
    this.aside = []
  }
}

export const workingCopyStore = createSingleton(WorkingCopyStore, { emptiedAtLogout: true })
