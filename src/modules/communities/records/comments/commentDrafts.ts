import { makeAutoObservable, observable, runInAction } from 'mobx'

import { createSingleton } from '@/core/state'

/**
 * What somebody has begun to write, by post, wherever they write it. A lost line takes the screen away, and must not
 * take the words.
 */
class CommentDrafts {
  private texts = observable.map<number, string>()
  private sending = observable.set<number>()

  constructor() {
    makeAutoObservable<this, 'texts' | 'sending'>(this, { texts: false, sending: false })
  }

  get(postId: number) {
    return this.texts.get(postId) ?? ''
  }

  set(postId: number, text: string) {
    if (text) this.texts.set(postId, text)
    else this.texts.delete(postId)
  }

  isBeingSent(postId: number) {
    return this.sending.has(postId)
  }

  /**
   * Hands the words over, once, also to somebody who leaves the post meanwhile and comes back. They stay until the
   * platform has them. Answers whether it does, or nothing when there was nothing to send.
   */
  async send(postId: number, sendText: (text: string) => Promise<boolean>): Promise<boolean | undefined> {
    const text = this.get(postId)
    if (!text.trim() || this.isBeingSent(postId)) return undefined
    this.sending.add(postId)
    const isSent = await sendText(text).catch(() => false)
    runInAction(() => {
      const isStillTheirs = this.sending.delete(postId) // and not the next person's on this phone
      if (isSent && isStillTheirs) this.set(postId, '')
    })
    return isSent
  }

  reset() {
    this.texts.clear()
    this.sending.clear()
  }
}

export const commentDrafts = createSingleton(CommentDrafts, { emptiedAtLogout: true })
