import type { FetchBreakSettingsQuery } from '@/data/graphql/generated/operations/FetchBreakSettings'
import { type ShiftModel, spanAt, timeOfEndNow } from '@/data/stores/attendance'

export const ErrorTypes = {
  /** Too little rest for so much work. */
  REST_TIME: 'rest_time',
  /** A single break is too short. */
  BREAK_MINIMUM: 'break_minimum',
} as const

export type BreakSetting = NonNullable<
  FetchBreakSettingsQuery['attendance']
>['breakSettingsConnection']['nodes'][number]

export interface BreakRuleError {
  error: (typeof ErrorTypes)[keyof typeof ErrorTypes]
  /** Minutes of break that are asked for. */
  minimalDuration: number
  /** Minutes of work after which they are due. */
  periodLength?: number
  /** The work with which that was reached, or the break that is too short. */
  shiftId: number | undefined
}

type Entry = Pick<ShiftModel, 'id' | 'workable' | 'zone' | 'clockIn' | 'get'>

/** What runs ends now. */
function minutesOf(entry: Entry): number {
  const to = entry.get('clock_out') || timeOfEndNow(entry.clockIn)
  const [start, end] = spanAt(entry.get('date') ?? '', entry.get('clock_in') ?? '', to, entry.zone)
  return end.diff(start).as('minutes')
}

const totalOf = (entries: readonly Entry[]) => entries.reduce((total, entry) => total + minutesOf(entry), 0)

/**
 * Checks the day's entries against the company's rules for breaks; with a given entry, what it would change when
 * it is saved. The list may still hold its earlier form, which does not count.
 */
export function validateBreakDurationRules(
  entries: readonly Entry[],
  setting: BreakSetting | null | undefined,
  given?: Entry,
): BreakRuleError[] {
  if (!setting?.restTime) return []

  const others = given
    ? entries.filter(entry => entry !== given && (!given.id || entry.id !== given.id))
    : entries
  const work = others.filter(({ workable }) => workable)
  const breaks = others.filter(({ workable }) => !workable)
  const rested = totalOf(breaks)

  const shortBreaks = (checked: readonly Entry[]) => {
    const minimalDuration = setting.baseMinimalDuration ?? 0
    return checked
      .filter(entry => entry.get('clock_out') && minutesOf(entry) < minimalDuration) // one that runs gets longer
      .map(({ id }): BreakRuleError => ({ error: ErrorTypes.BREAK_MINIMUM, minimalDuration, shiftId: id }))
  }

  const missingRest: BreakRuleError[] = []
  const checkRest = (worked: number, shiftId: number | undefined) => {
    for (const rule of setting.attendanceBreakDurationRules ?? []) {
      const { minimalDuration } = rule
      const periodLength = (rule.periodLength * 60) / 100 // the platform counts hundredths of an hour
      const isKnown = missingRest.some(
        error => error.periodLength === periodLength && error.minimalDuration === minimalDuration,
      )
      if (isKnown || worked < periodLength || rested >= minimalDuration) continue
      missingRest.push({ error: ErrorTypes.REST_TIME, periodLength, minimalDuration, shiftId })
    }
  }

  if (given && !given.workable) return shortBreaks([given])
  if (given) {
    checkRest(minutesOf(given) + totalOf(work), 0)
    return missingRest
  }
  work.forEach((entry, index) => checkRest(totalOf(work.slice(0, index + 1)), entry.id))
  return [...shortBreaks(breaks), ...missingRest]
}
