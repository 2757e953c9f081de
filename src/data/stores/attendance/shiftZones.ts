import { DateTime } from 'luxon'

import { phoneStorage, setPhoneStorageItem } from '@/core/storage'

import { momentAt } from './clockTimes'

const KEY = 'zones_of_running_shifts'

/** More than run at once, also on a phone that people share. */
const KEPT = 20

/** Stands for what an action is about to begin, and has no id yet. */
const NEXT = 0

/** Milliseconds by which companies may round a time. */
const ROUNDING = 15 * 60_000

/**
 * Whose times are meant in which zone, and when the phone saw it first, in milliseconds. For what is about to begin: when it
 * was sent last, and when first since something new was seen, as that may have arrived.
 */
type Sight = [shiftId: number, zone: string | null, at?: number, sentFirstAt?: number]

function readSights(): Sight[] {
  try {
    return JSON.parse(phoneStorage.getString(KEY) ?? '[]')
  } catch {
    return []
  }
}

function findSight(id: number | undefined): DateTime | undefined {
  const [, zone, at = Date.now()] = readSights().find(([shiftId]) => shiftId === id) ?? []
  const sight = zone ? DateTime.fromMillis(at, { zone }) : undefined
  return sight?.isValid ? sight : undefined
}

function findFirstPress(): number | undefined {
  const [, , at, sentFirstAt = at] = readSights().find(([shiftId]) => shiftId === NEXT) ?? []
  return sentFirstAt
}

function keepSight(id: number, sight: DateTime, sentFirstAt?: number) {
  const others = readSights().filter(([shiftId]) => shiftId !== id && shiftId !== NEXT)
  const kept: Sight[] = [...others, [id, sight.zoneName, sight.toMillis(), sentFirstAt]]
  setPhoneStorageItem(KEY, JSON.stringify(kept.slice(-KEPT)))
}

/** Before an action that begins something is sent, as its answer may be lost: by which clock, and when. */
export const expectShift = (now: DateTime) => keepSight(NEXT, now, findFirstPress() ?? now.toMillis())

/**
 * Where the phone first sees a shift running, there it began; but what the phone has sent itself began as it was sent. What
 * has begun earlier or later than that is something else, as what was sent may never have arrived.
 */
export function keepFirstSight(id: number | undefined, day: string, time: string): void {
  if (!id || findSight(id)) return
  const sent = findSight(NEXT)
  const began = sent && momentAt(day, time, sent).toMillis()
  const isSent =
    began !== undefined &&
    sent?.toISODate() === day &&
    began < sent.toMillis() + ROUNDING &&
    began >= (findFirstPress() ?? 0) - ROUNDING
  keepSight(id, isSent ? sent : DateTime.now())
}

/**
 * When the phone saw a shift first, in the zone in which the shift's times are meant. The platform tells them as the clock
 * on the wall showed them, so that a shift would get longer or shorter with a journey. Of one that was never seen running,
 * it is now, and here.
 */
export const firstSightOf = (id: number | undefined): DateTime => findSight(id) ?? DateTime.now()
