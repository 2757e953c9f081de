import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether the dialog that takes feedback about the app is open. Any screen may open it. */
class FeedbackDialogStore {
  shouldShow = false

  constructor() {
    makeAutoObservable(this)
  }

  setShouldShow(shouldShow: boolean) {
    this.shouldShow = shouldShow
  }
}

export const feedbackDialogStore = createSingleton(FeedbackDialogStore)
