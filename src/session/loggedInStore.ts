import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'
import { beginSession } from '@/data/http'

/** A render that is held back, or that has gone with a lost line, must not hold back a sign-out. */
const LONGEST_DRAWING = 100

/** Whether somebody is signed in. No screen keeps this: a sign-out has to end also when its screen has gone meanwhile. */
class LoggedInStore {
  isLoggedIn = false
  private waiting: (() => void)[] = []

  constructor() {
    makeAutoObservable<this, 'waiting'>(this, { waiting: false }, { autoBind: true })
  }

  /** Resolves once the screens show it. */
  setIsLoggedIn(isLoggedIn: boolean): Promise<void> {
    if (isLoggedIn) beginSession()
    if (isLoggedIn === this.isLoggedIn) return Promise.resolve()
    this.isLoggedIn = isLoggedIn
    return new Promise(resolve => {
      this.waiting.push(resolve)
      setTimeout(resolve, LONGEST_DRAWING)
    })
  }

  handleDrawn() {
    this.waiting.splice(0).forEach(resolve => resolve())
  }
}

export const loggedInStore = createSingleton(LoggedInStore)
