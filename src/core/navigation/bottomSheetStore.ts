import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether the tab bar's More sheet is open. */
class BottomSheetStore {
  isOpened = false

  constructor() {
    makeAutoObservable(this)
  }

  setIsOpened(isOpened: boolean) {
    this.isOpened = isOpened
  }
}

export const bottomSheetStore = createSingleton(BottomSheetStore)
