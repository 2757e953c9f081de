import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

import type { Session } from './sessions'

/** Which session lies over its training. A training may be open in several tabs: the one in view draws it. */
export class TrainingStore {
  showSessionDetail = false
  selectedSession: Session | null = null

  constructor() {
    makeAutoObservable(this, {}, { deep: false, autoBind: true })
  }

  setSelectedSession(session: Session | null) {
    this.selectedSession = session
  }

  setShowSessionDetail(isShown: boolean) {
    this.showSessionDetail = isShown
  }

  closeSessionDetail() {
    this.showSessionDetail = false
  }

  /** The next person on the phone takes other courses. */
  reset() {
    this.selectedSession = null
    this.showSessionDetail = false
  }
}

export const trainingStore = createSingleton(TrainingStore, { emptiedAtLogout: true })
