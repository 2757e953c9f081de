import { makeAutoObservable, observable, runInAction } from 'mobx'

/** What somebody has begun to write, by the post or task that it is about: whoever comes back to that finds their words. */
export class CommentDrafts {
  private texts = observable.map<number, string>()
  private sending = observable.set<number>()

  constructor() {
    makeAutoObservable<this, 'texts' | 'sending'>(this, { texts: false, sending: false })
  }

  get(subjectId: number) {
    return this.texts.get(subjectId) ?? ''
  }

  set(subjectId: number, text: string) {
    if (text) this.texts.set(subjectId, text)
    else this.texts.delete(subjectId)
  }

  isBeingSent(subjectId: number) {
    return this.sending.has(subjectId)
  }

  /**
   * Hands the words over, once, also to somebody who leaves the screen meanwhile and comes back. They stay until the
   * platform has them. Answers whether it does, or nothing when there was nothing to send; a failure is the caller's.
   */
  async send(
    subjectId: number,
    sendText: (text: string) => Promise<boolean>,
    { canBeBlank = false, canBeEmpty = false } = {},
  ): Promise<boolean | undefined> {
    const text = this.get(subjectId)
    const isEnough = canBeEmpty || (canBeBlank ? text : text.trim()) !== ''
    if (!isEnough || this.isBeingSent(subjectId)) return undefined
    this.sending.add(subjectId)
    let isSent = false
    try {
      isSent = await sendText(text)
      return isSent
    } finally {
      runInAction(() => {
        const isStillTheirs = this.sending.delete(subjectId) // and not the next person's on this phone
        if (isSent && isStillTheirs) this.set(subjectId, '')
      })
    }
  }

  reset() {
    this.texts.clear()
    this.sending.clear()
  }
}
