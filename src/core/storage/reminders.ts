import { DateTime } from 'luxon'

import { inTurn } from '@/core/state'

import { getStorageOwner } from './owner'
import {
  deleteItemFromAsyncStorage,
  deleteItemFromStore,
  getFromAsyncStorage,
  getJSONFromAsyncStorage,
  setItemWithAsyncStorage,
  setJSONWithAsyncStorage,
} from './primitives'

/** The ISO number of a weekday as text: "1" is Monday, "7" Sunday. */
export type Weekday = '1' | '2' | '3' | '4' | '5' | '6' | '7'

export interface ClockInReminder {
  id: string
  /** The time of day, as ISO text. */
  timeISO: string
  /** One for each notification to come. Its weekdays are the reminder's; null stands for "not scheduled". */
  notifications: { weekday: Weekday; identifier: string | null; datetime?: string }[]
}

/** The reminders of every access that signed in on this device, under its id. */
type ReminderMap = Record<string, ClockInReminder[]>

const REMINDERS = 'clock_in_reminders'
const LAST_FETCH = 'last_fetch_for_reminders'

export async function getClockInReminders(): Promise<ClockInReminder[]> {
  const owner = getStorageOwner()
  if (owner === undefined) return []
  return (await getJSONFromAsyncStorage<ReminderMap>(REMINDERS))?.[owner] ?? []
}

export async function setClockInReminders(reminders: ClockInReminder[]): Promise<void> {
  const owner = getStorageOwner()
  if (owner === undefined) return
  await inTurn(REMINDERS, async () => {
    const everybodys = await getJSONFromAsyncStorage<ReminderMap>(REMINDERS)
    void deleteItemFromStore(REMINDERS) // older versions kept the reminders there
    await setJSONWithAsyncStorage(REMINDERS, { ...everybodys, [owner]: reminders })
  })
}

/** For a question that failed: the next one asks again, also on the same day. */
export const forgetFetchForReminders = () => deleteItemFromAsyncStorage(LAST_FETCH)

/** Whether the calendar that reminders leave out is due: once a day, and whenever it is forced. */
export async function shouldFetchForReminders(force = false): Promise<boolean> {
  const now = DateTime.now()
  if (!force) {
    const lastFetch = await getFromAsyncStorage(LAST_FETCH)
    if (lastFetch && DateTime.fromISO(lastFetch).hasSame(now, 'day')) return false
  }
  void setItemWithAsyncStorage(LAST_FETCH, now.toISO())
  return true
}
