import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import { mayHaveArrived } from '@/data/http'

import { WorkingCopy } from './WorkingCopy'
import type { LoadedForm } from './loadForm'

/**
 * The expense that is being written, or none. It outlives the screens, because a lost line takes all of them away: whoever
 * then opens the same expense again, or a new one of the same kind, finds what was typed.
 */
export class WorkingCopyStore {
  current?: WorkingCopy = undefined
  /** How many changes of expenses have failed of which nobody knows whether they have arrived. Lists ask anew with each. */
  lostChanges = 0
  private isHandedOn = false
  /** Left while a save was on its way: whoever opens one of them again meanwhile goes on with it. */
  private left: readonly WorkingCopy[] = []

  constructor() {
    makeAutoObservable<this, 'left'>(this, { current: observable.ref, left: observable.ref })
  }

  /**
   * What is left of an earlier form for this expense; without an id, for a new one of this kind. One without anything
   * unsaved is of no use by now: the platform has newer ones.
   */
  find(id: number | undefined, resourceType: string): WorkingCopy | undefined {
    const { isHandedOn } = this
    this.isHandedOn = false
    const onItsWay = this.left.find(copy => copy.isSending && id !== undefined && copy.expensable.id === id)
    if (onItsWay) this.current = onItsWay
    const { current } = this
    if (!current || !(isHandedOn || current.isUnsaved)) return undefined
    const isSame =
      current.expensable.id === id && (id !== undefined || current.expensable.type === resourceType)
    return isSame ? current : undefined
  }

  /** Another form takes the place of the open one, and goes on with its expense. */
  handOn(): void {
    this.isHandedOn = true
  }

  open({ attributes, facts }: LoadedForm): WorkingCopy {
    this.current = new WorkingCopy(attributes, facts)
    return this.current
  }

  /** Nothing of it is kept. A form that has been overtaken by another one ends no more than its own. */
  leave(copy: WorkingCopy | undefined): void {
    if (copy?.isSending) this.left = [...this.left.filter(({ isSending }) => isSending), copy]
    if (copy === this.current) this.current = undefined
  }

  /** Told of each change that has failed. */
  noteFailure(failure: unknown): void {
    if (mayHaveArrived(failure)) this.lostChanges += 1
  }

  reset(): void {
    this.current = undefined
    this.left = []
  }
}

export const workingCopyStore = createSingleton(WorkingCopyStore, { emptiedAtLogout: true })
