import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'
import { getFromAsyncStorage, setJSONWithAsyncStorage } from '@/core/storage'

const ANNOUNCEMENT_KEY = 'completedOnboardingAnnouncement'

/** How far the onboarding is, for the screen header and the announcement at its end. */
class TasksStore {
  onboardingLoaded = false
  completedTasksCount = 0
  totalTasksCount = 0
  showTasksCounter = false
  /** The signed-in person has no regular access yet: they see the welcome space. */
  welcomeAccess = false

  constructor() {
    makeAutoObservable(this)
  }

  get shouldShowTasksOnboardingCompleted() {
    return this.onboardingLoaded
  }

  setOnboardingLoaded(onboardingLoaded: boolean) {
    this.onboardingLoaded = onboardingLoaded
  }

  setTasksCount({ completed, total, isShown }: { completed: number; total: number; isShown: boolean }) {
    this.completedTasksCount = completed
    this.totalTasksCount = total
    this.showTasksCounter = isShown
  }

  setWelcomeAccess(welcomeAccess: boolean) {
    this.welcomeAccess = welcomeAccess
  }

  reset() {
    this.setOnboardingLoaded(false)
    this.setTasksCount({ completed: 0, total: 0, isShown: false })
    this.setWelcomeAccess(false)
  }
}

export const tasksStore = createSingleton(TasksStore, { emptiedAtLogout: true })

/** @spare */
export const setCompletedOnboardingAnnouncementStorage = (value: boolean): Promise<void> =>
  setJSONWithAsyncStorage(ANNOUNCEMENT_KEY, value)

/** Undefined when nothing has been stored yet, which is not the same as false. @spare */
export async function getCompletedOnboardingAnnouncementStorage(): Promise<boolean | undefined> {
  const stored = await getFromAsyncStorage(ANNOUNCEMENT_KEY)
  return stored ? Boolean(JSON.parse(stored)) : undefined
}
