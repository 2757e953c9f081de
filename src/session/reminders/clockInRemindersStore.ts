import { makeAutoObservable, runInAction } from 'mobx'

import { getDayAndOffset, WEEK_DAYS } from '@/core/dates'
import { ErrorLogger } from '@/core/logging'
import { getNotificationsPermission } from '@/core/permissions'
import { createSingleton, inTurn } from '@/core/state'
import { type ClockInReminder, getClockInReminders, setClockInReminders, type Weekday } from '@/core/storage'
import { getCurrentAccessId } from '@/data/context'
import { workScheduleStore } from '@/data/stores/attendance'
import { notifications } from '@/platform/notifications'

import { getEmployeeDatesToExclude } from './daysOff'
import {
  addWeekday,
  buildNewReminder,
  getReminderWeekdays,
  hasWeekday,
  planAnew,
  removeWeekday,
} from './reminder'
import { allowToComeOnTime, scheduleExactly } from './schedule'

type Reminders = readonly ClockInReminder[]

/**
 * The signed-in person's clock-in reminders. They live on this device alone. After every change, also after one
 * that failed, the device has scheduled exactly what stands here.
 */
export class ClockInRemindersStore {
  private isPermitted = false
  /** When, and where: on another day other days may be off, and elsewhere nine o'clock is another moment. */
  private plannedFor?: string = undefined
  /** What was switched off last, for whoever thinks better of it. A new start of the app forgets it. */
  private switchedOff: Reminders = []

  constructor(public reminders: Reminders) {
    makeAutoObservable<this, 'plannedFor' | 'switchedOff'>(this, { plannedFor: false, switchedOff: false })
  }

  /** For the next person on the phone. What is stored and scheduled stays until they have their own. */
  reset(reminders: Reminders) {
    this.reminders = reminders
    this.plannedFor = undefined
    this.switchedOff = []
  }

  /** Without the permission to notify, the reminders wait for it. */
  get toggleEnabled(): boolean {
    return this.isPermitted && this.hasReminders
  }

  get hasReminders(): boolean {
    return this.reminders.some(hasWeekday)
  }

  getReminderById(id: string): ClockInReminder | undefined {
    return this.reminders.find(reminder => reminder.id === id)
  }

  /** For the days on which the person works, where that is known. */
  async createReminder(): Promise<void> {
    await this.change(async reminders => {
      const reminder = buildNewReminder(workScheduleStore().current?.workDays ?? WEEK_DAYS)
      return [...reminders.filter(hasWeekday), planAnew(reminder, await getEmployeeDatesToExclude())]
    })
    if (this.isPermitted) await allowToComeOnTime()
  }

  updateReminderTime({ id }: ClockInReminder, timeISO: string): Promise<void> {
    return this.changeOne(id, async reminder =>
      planAnew({ ...reminder, timeISO }, await getEmployeeDatesToExclude()),
    )
  }

  toggleReminderWeekday({ id }: ClockInReminder, weekday: Weekday): Promise<void> {
    return this.changeOne(id, async reminder =>
      getReminderWeekdays(reminder).includes(weekday)
        ? removeWeekday(weekday, reminder)
        : addWeekday(weekday, reminder, await getEmployeeDatesToExclude()),
    )
  }

  deleteReminder({ id }: ClockInReminder): Promise<void> {
    return this.change(reminders => reminders.filter(reminder => reminder.id !== id))
  }

  /**
   * Plans every reminder anew, with the present leaves and language. One without a weekday left goes, but only at a start:
   * somebody may just be choosing others. While the system does not allow to notify, nothing is scheduled, and the
   * reminders are kept.
   */
  async enableAllNotifications({ isStart = false } = {}): Promise<void> {
    const now = getDayAndOffset()
    await this.change(async reminders => {
      if (reminders.length === 0 || !this.isPermitted) return reminders
      const daysOff = await getEmployeeDatesToExclude()
      await notifications.cancelAll() // or those that stay would keep the texts of another language
      const kept = isStart ? reminders.filter(hasWeekday) : reminders
      return kept.map(reminder => planAnew(reminder, daysOff))
    })
    this.plannedFor = now
  }

  /** For whoever comes back to the app, which may have been open since another day, or another country. */
  async renewNotifications(): Promise<void> {
    if (this.plannedFor !== getDayAndOffset()) await this.enableAllNotifications()
  }

  /** Brings back those that were switched off, else makes a first one. */
  async switchOn(): Promise<void> {
    if (this.hasReminders) return
    const last = this.switchedOff
    if (last.length === 0) return this.createReminder()
    await this.change(async () => {
      const daysOff = await getEmployeeDatesToExclude()
      return last.map(reminder => planAnew(reminder, daysOff))
    })
    this.switchedOff = [] // those that are deleted from now on stay away
  }

  /** Nothing of them stays on the phone. */
  disableAllNotifications(): Promise<void> {
    return this.change(reminders => {
      this.switchedOff = reminders.filter(hasWeekday)
      return []
    })
  }

  private changeOne(id: string, plan: (reminder: ClockInReminder) => Promise<ClockInReminder>) {
    return this.change(reminders => Promise.all(reminders.map(each => (each.id === id ? plan(each) : each))))
  }

  /**
   * One change at a time, each starting from what the one before has stored. When planning fails, because the
   * calendar can't be asked, everything stays as it was.
   */
  private change(plan: (reminders: Reminders) => Reminders | Promise<Reminders>): Promise<void> {
    return inTurn('changes of clock-in reminders', async () => {
      const owner = getCurrentAccessId()
      if (!owner) return
      const { granted } = await getNotificationsPermission()
      runInAction(() => (this.isPermitted = granted))
      const stored: Reminders = await getClockInReminders()

      const settle = async (reminders: Reminders) => {
        await scheduleExactly(granted ? reminders : [])
        if (getCurrentAccessId() !== owner) return // somebody else has signed in, and these are not theirs
        if (reminders !== stored) await setClockInReminders([...reminders])
        runInAction(() => (this.reminders = reminders))
      }
      try {
        await settle(await plan(stored))
      } catch (error) {
        await settle(stored)
        throw error
      }
    })
  }
}

export const clockInRemindersStore = createSingleton(ClockInRemindersStore, { emptiedAtLogout: true })

const report = (error: unknown) =>
  ErrorLogger.trackError(error, { hint: 'Scheduling the clock-in reminders again' })

/** At every start, and whenever the permission to notify may have changed. A failure leaves what was scheduled. */
export const enableAllNotificationsFromStoredReminders = (moment?: { isStart: boolean }): Promise<void> =>
  clockInRemindersStore().enableAllNotifications(moment).catch(report)

/** The same at every return to the app, where it is due. */
export const renewNotificationsFromStoredReminders = (): Promise<void> =>
  clockInRemindersStore().renewNotifications().catch(report)
