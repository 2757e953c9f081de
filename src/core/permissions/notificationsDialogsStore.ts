import { makeAutoObservable, runInAction } from 'mobx'

import { ErrorLogger } from '@/core/logging'
import { createSingleton } from '@/core/state'
import { getNotificationsDialogs, setNotificationsDialogs } from '@/core/storage'

import { getNotificationsPermission, PermissionStatus } from './permissions'

const THIRTY_DAYS = 2_592_000_000

const neverShown = { home: null, expenses: null, clockIn: null, inbox: null, timeOff: null }

export type DialogSection = keyof typeof neverShown
type SectionsShown = Record<DialogSection, number | null>

/** Decides when a section of the app may invite the person to allow notifications. */
class NotificationsDialogStore {
  currentSection: DialogSection | null = null
  /** When the invitation was last closed in each section. */
  sectionsShown: SectionsShown = neverShown
  notificationsStatus: PermissionStatus = PermissionStatus.UNDETERMINED
  loading = false

  constructor() {
    makeAutoObservable(this)
  }

  get shouldRequestPermission() {
    return this.notificationsStatus === PermissionStatus.UNDETERMINED
  }

  async init() {
    this.loading = true
    try {
      await this.readStatus()
      const stored = await getNotificationsDialogs()
      this.setSectionsShown({ ...neverShown, ...stored }) // another person's may still be held
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'Reading when notifications were offered' })
    } finally {
      runInAction(() => (this.loading = false))
    }
  }

  /** At home once and never again; elsewhere every thirty days, as long as the person has not decided. */
  shouldShow(section: DialogSection): boolean {
    const shownAt = this.sectionsShown[section]
    if (!this.shouldRequestPermission) return false
    return !shownAt || (section !== 'home' && Date.now() - shownAt >= THIRTY_DAYS)
  }

  setShown(section: DialogSection) {
    this.setSectionsShown({ ...this.sectionsShown, [section]: Date.now() })
    void setNotificationsDialogs(this.sectionsShown)
  }

  /** People decide in other places, too: when they switch a reminder on, or in the phone's settings. */
  async setCurrentSection(section: DialogSection) {
    await this.readStatus()
    runInAction(() => (this.currentSection = section))
  }

  private async readStatus() {
    const { status } = await getNotificationsPermission()
    this.setNotificationsStatus(status)
  }

  setNotificationsStatus(status: PermissionStatus) {
    this.notificationsStatus = status
  }

  setSectionsShown(sectionsShown: SectionsShown) {
    this.sectionsShown = sectionsShown
  }
}

export const notificationsDialogsStore = createSingleton(NotificationsDialogStore)
