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
 * The zone in which a shift's times are meant, and when the phone first saw it, in milliseconds. For `NEXT`, `at` is when
 * the action was sent last, and `sentFirstAt` when it was sent first: that one may have arrived, though its answer was lost.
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

/** Notes zone and time of an action that begins something, before it is sent: its answer may be lost. */
export const expectShift = (now: DateTime) => keepSight(NEXT, now, findFirstPress() ?? now.toMillis())

/**
 * A shift's times are meant in the zone in which the phone first sees it running. If the phone has begun it itself, that is
 * the zone in which the action was sent. A shift that began at another time than that is another one: the action may never
 * have arrived.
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
 * When the phone saw a shift first, in the zone in which the shift's times are meant. The platform only tells what the clock
 * on the wall showed: read in another zone, a shift would get longer or shorter on a journey. For one that was never seen
 * running, it is now, in the phone's zone.
 */
export const firstSightOf = (id: number | undefined): DateTime => findSight(id) ?? DateTime.now()
