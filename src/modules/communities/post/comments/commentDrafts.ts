import { observable } from 'mobx'

import { createSingleton } from '@/core/state'

/** What somebody has begun to write, by post. A lost line takes the screen away, and must not take the words. */
class CommentDrafts {
  private texts = observable.map<number, string>()

  get(postId: number) {
    return this.texts.get(postId) ?? ''
  }

  set(postId: number, text: string) {
    if (text) this.texts.set(postId, text)
    else this.texts.delete(postId)
  }

  reset() {
    this.texts.clear()
  }
}

export const commentDrafts = createSingleton(CommentDrafts, { emptiedAtLogout: true })
