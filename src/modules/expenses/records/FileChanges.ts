import { action, makeObservable, observable } from 'mobx'

import { mayHaveArrived } from '@/data/http'
import type { LocalAttachment } from '@/data/stores/files'

interface StoredFile {
  readonly id?: number
  readonly filename?: string | null
}

/**
 * What somebody does to the files of a record, until the platform has them so. A file must not be there twice: one that was
 * sent unheard is looked for among the stored ones, and has arrived as soon as it shows there.
 */
export class FileChanges {
  /** Picked on the device; the next save sends them. */
  added: readonly LocalAttachment[] = []
  /** Stored ones that the next save takes away. */
  removedIds: readonly number[] = []

  /** Sent, and not seen among the stored ones yet. Somebody may have taken them back since. */
  private underway: readonly LocalAttachment[] = []
  /** Whatever was stored before is none of those. */
  private readonly seenIds = new Set<number>()

  constructor(stored: readonly StoredFile[] = []) {
    makeObservable(this, {
      added: observable.ref,
      removedIds: observable.ref,
      add: action,
      takeBack: action,
      remove: action,
      follow: action,
      hear: action,
    })
    this.follow(stored)
  }

  get isEmpty(): boolean {
    return this.added.length + this.removedIds.length === 0
  }

  add(files: readonly LocalAttachment[]): void {
    this.added = [...this.added, ...files]
  }

  /** Two may have one name: a picked file is known by where it lies. */
  takeBack({ resource }: LocalAttachment): void {
    this.added = this.added.filter(file => file.resource !== resource)
  }

  remove(id: number): void {
    this.removedIds = [...this.removedIds, id]
  }

  /** Each request that carries files goes this way. */
  async send<Answer>(files: readonly LocalAttachment[], call: () => Promise<Answer>): Promise<Answer> {
    const before = this.underway
    this.underway = [...new Set([...before, ...files])]
    try {
      return await call()
    } catch (failure) {
      if (!mayHaveArrived(failure)) this.underway = before
      throw failure
    }
  }

  isUnderway(files: readonly LocalAttachment[]): boolean {
    return files.some(file => this.underway.includes(file))
  }

  /** Whether all of these show among the stored ones, of which nothing was taken in so far. */
  areAmong(stored: readonly StoredFile[], files: readonly LocalAttachment[]): boolean {
    const names = this.findFresh(stored).map(({ filename }) => filename)
    return files.every(({ name }) => {
      const at = names.indexOf(name)
      if (at >= 0) names.splice(at, 1)
      return at >= 0
    })
  }

  /** Takes in what the platform has by now. */
  follow(stored: readonly StoredFile[]): void {
    const fresh = this.findFresh(stored)
    for (const file of this.underway) {
      const at = fresh.findIndex(({ filename }) => filename === file.name)
      if (at >= 0) this.settle(file, fresh.splice(at, 1)[0]?.id)
    }
    for (const { id } of stored) if (id) this.seenIds.add(id)
  }

  /** The platform has taken a request with these, and answered with what it has by now. */
  hear(
    files: readonly LocalAttachment[],
    removedIds: readonly number[],
    stored: readonly StoredFile[],
  ): void {
    const fresh = this.findFresh(stored)
    const areOurs = fresh.length === files.length // whatever it calls them
    if (areOurs) files.forEach((file, at) => this.settle(file, fresh[at]?.id))
    this.follow(stored)
    for (const file of files) this.settle(file)
    this.removedIds = this.removedIds.filter(id => !removedIds.includes(id))
  }

  private findFresh = (stored: readonly StoredFile[]) =>
    stored.filter(({ id }) => id !== undefined && !this.seenIds.has(id))

  /** It has arrived. If nobody wants it any more, it goes with the next save. */
  private settle(file: LocalAttachment, id?: number) {
    if (!this.underway.includes(file)) return
    this.underway = this.underway.filter(other => other !== file)
    if (this.added.includes(file)) this.added = this.added.filter(other => other !== file)
    else if (id) this.remove(id)
  }
}
