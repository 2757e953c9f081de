import { action, makeObservable, observable } from 'mobx'

import { mayHaveArrived } from '@/data/http'
import type { LocalAttachment } from '@/data/stores/files'

interface StoredFile {
  readonly id?: number
  readonly filename?: string | null
}

type Stored = readonly StoredFile[]

/**
 * The files that somebody adds to a record or takes away, until the platform has done so. No file may be uploaded twice: if
 * the answer to an upload was lost, the file is looked for among the stored ones.
 */
export class FileChanges {
  /** Picked on the device; the next save sends them. */
  added: readonly LocalAttachment[] = []
  /** Stored ones that the next save takes away. */
  removedIds: readonly number[] = []

  /** Sent, and not seen among the stored ones yet. Somebody may have taken them back since. */
  private underway: readonly LocalAttachment[] = []
  /** The stored files that are known already: none of them can be one that is under way. */
  private readonly seenIds = new Set<number>()

  constructor() {
    makeObservable(this, {
      added: observable.ref,
      removedIds: observable.ref,
      add: action,
      takeBack: action,
      remove: action,
      follow: action,
      hear: action,
    })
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

  /**
   * Looks for the files that were sent among those that the platform has by now: by their names, or, as it may change these,
   * by how many are new. That only counts with `areOurs`: then nobody else can have added any. Gives those that it has found.
   */
  follow(stored: Stored, areOurs = false, heard: readonly LocalAttachment[] = []): LocalAttachment[] {
    const sought = this.underway
    const fresh = stored.filter(({ id }) => id !== undefined && !this.seenIds.has(id))
    this.sendAgainWhereUnclear(
      fresh,
      this.underway.filter(({ name }) => heard.every(file => file.name !== name)),
    )
    for (const file of this.underway) {
      const at = fresh.findIndex(({ filename }) => filename === file.name)
      if (at >= 0) this.settle(file, fresh.splice(at, 1)[0]?.id)
    }
    if (areOurs && fresh.length === this.underway.length)
      this.underway.forEach((file, at) => this.settle(file, fresh[at]?.id))
    for (const { id } of stored) if (id) this.seenIds.add(id)
    return sought.filter(file => !this.underway.includes(file))
  }

  /** The platform has taken these, and answered with what it has by now. */
  hear(files: readonly LocalAttachment[], stored: Stored): void {
    this.underway = [...new Set([...files, ...this.underway])] // before an older one of the same name
    this.follow(stored, true, files)
    for (const file of files) this.settle(file)
  }

  /**
   * If two files of one name were sent and only one has arrived, nobody can tell which. The next save deletes that one, and
   * sends again what is still wanted.
   */
  private sendAgainWhereUnclear(fresh: StoredFile[], unheard: readonly LocalAttachment[]) {
    for (const { name } of unheard) {
      const arrived = fresh.filter(({ filename }) => filename === name)
      if (arrived.length >= unheard.filter(file => file.name === name).length) continue
      for (const file of arrived) {
        if (file.id) this.remove(file.id)
        fresh.splice(fresh.indexOf(file), 1)
      }
    }
  }

  /** It has arrived. If nobody wants it any more, it goes with the next save. */
  private settle(file: LocalAttachment, id?: number) {
    if (!this.underway.includes(file)) return
    this.underway = this.underway.filter(other => other !== file)
    if (this.added.includes(file)) this.added = this.added.filter(other => other !== file)
    else if (id) this.remove(id)
  }
}
