import { DateTime, type Zone } from 'luxon'

import { dateToBackendString, stringToDate } from '@/core/dates'
import { type Answer, askedAhead, hasSucceeded } from '@/data/http'
import { apiClient, type CallOptions, Model } from '@/data/rest'

import { momentAt, minutesSince, timeOfEndNow } from './clockTimes'
import { ShiftModel, Source } from './shifts'
import { firstSightOf, keepFirstSight } from './shiftZones'

interface OpenShiftAttributes {
  id: number
  year: number
  month: number
  day: number
  /** The working day for which it counts; a night's work after midnight still belongs to the evening before. */
  reference_date?: string
  /** "HH:mm:ss" */
  clock_in: string
  clock_out: string | null
  workable: boolean
  automatic_clock_in: boolean
  location_type: string | null
  workplace_id: number | null
  time_settings_break_configuration_id: number | null
}

/** The shift or break that runs right now, as the platform tells it on its own. It is never saved. */
export class OpenShiftModel extends Model<OpenShiftAttributes> {
  constructor(attributes: Partial<OpenShiftAttributes>) {
    super(attributes)
    keepFirstSight(this.id, dateToBackendString(this.date), this.get('clock_in') ?? '')
  }

  get date(): DateTime {
    return DateTime.fromObject({ year: this.get('year'), month: this.get('month'), day: this.get('day') })
  }

  get referenceDate(): DateTime {
    const date = this.get('reference_date')
    return date ? stringToDate(date) : this.date
  }

  get zone(): Zone {
    return firstSightOf(this.id).zone
  }

  get clockIn(): DateTime {
    return momentAt(dateToBackendString(this.date), this.get('clock_in') ?? '', firstSightOf(this.id))
  }

  get duration(): number {
    return minutesSince(this.clockIn)
  }

  get workable(): boolean {
    return this.get('workable') ?? false
  }

  get isAutomaticClockedIn() {
    return this.get('automatic_clock_in')
  }

  get locationType() {
    return this.has('location_type') && this.get('location_type')
  }

  get workplaceId() {
    return this.has('workplace_id') && this.get('workplace_id')
  }

  get timeSettingsBreakConfigId() {
    return this.get('time_settings_break_configuration_id')
  }

  get isOpen(): boolean {
    return Boolean(this.get('clock_in')) && !this.get('clock_out')
  }
}

/**
 * Asks for what the signed-in person is doing right now; nothing when they are not clocked in. Rejects when that can't be
 * told from the answer: taken for "not clocked in", it would offer the wrong button.
 *
 * Phones that change from one network to another leave questions hanging, and answer the next one at once: this one is
 * given up soon, unless told otherwise.
 */
export async function fetchOpenShift(
  callOptions: CallOptions = { limit: 8000 },
): Promise<OpenShiftModel | undefined> {
  const path = '/attendance/shifts/open_shift'
  const answer = await apiClient().get<Partial<OpenShiftAttributes>>(path, undefined, callOptions)
  if (!answer) return undefined
  if (!hasSucceeded(answer)) throw new Error('No answer about the running shift')
  return answer.clock_in ? new OpenShiftModel({ ...answer, clock_out: null }) : undefined
}

/** The same for the first screen: it may be asked while the app still starts. */
export const firstOpenShift = askedAhead(() => fetchOpenShift())

/** The shift or break that an action has begun, when its answer names one. Shifts are told without their seconds. */
export function readBegunShift(answer: Answer<unknown>): OpenShiftModel | undefined {
  if (!hasSucceeded(answer)) return undefined
  const shift = answer as Partial<OpenShiftAttributes>
  if (!shift.id || !shift.clock_in || shift.clock_out || !shift.year) return undefined
  const begun = new OpenShiftModel(shift)
  const now = DateTime.now().setZone(begun.zone).toFormat('HH:mm:ss')
  if (now.startsWith(shift.clock_in)) begun.set({ clock_in: now })
  return begun
}

/** The running shift as if it were clocked out now, to try the break rules on. */
export const buildShiftFromOpenShift = (openShift: OpenShiftModel) =>
  new ShiftModel({
    clock_in: openShift.get('clock_in'),
    clock_out: timeOfEndNow(openShift.clockIn),
    minutes: openShift.duration,
    day: openShift.get('day'),
    observations: null,
    workable: openShift.workable,
    automatic_clock_in: false,
    automatic_clock_out: false,
    history: [],
    date: dateToBackendString(openShift.date),
    location_type: null,
    source: Source.MOBILE,
    workplace_id: null,
  })
