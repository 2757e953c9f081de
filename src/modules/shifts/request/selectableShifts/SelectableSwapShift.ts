/*
 * Gathers the records of people who hold the same shift into one model for the list. Each of the
 * three static builders brings a different source into the shape of Representative, and the
 * constructor turns that into dates, a colour and a collection of breaks. The records themselves
 * stay available in shifts, since a request is made for one of them.
 */
import type { DateTime } from 'luxon'

import { stringToDate } from '@/core/dates'
import { getLocationById, getWorkAreaById } from '@/data/context'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { Model } from '@/data/rest'
import { PlannedBreakCollection } from '@/data/stores/planning'

type ShiftRecord = SelectableSwapShiftFragment
type DefaultShift = NonNullable<ShiftRecord['defaultShift']>
type ShiftConfiguration = NonNullable<ShiftRecord['shiftConfiguration']>

/**
 * What the constructor needs, whatever the source. Most fields keep the type they have in a
 * record; the work area goes by another name there, and extraHours has to be a plain boolean.
 */
interface Representative extends Pick<
  ShiftRecord,
  'startAt' | 'endAt' | 'color' | 'locationId' | 'notes' | 'plannedBreaks'
> {
  workAreaId: number | null
  extraHours: boolean
  defaultShift?: DefaultShift | null
  shiftConfiguration?: ShiftConfiguration | null
}

interface Attributes extends Representative {
  /** The id of the first of `shifts`: everybody who has this shift has a record of their own. */
  id: number | undefined
  shifts: readonly ShiftRecord[]
}

/** One and the same shift, with everybody who holds it: whoever asks for it chooses the teammate afterwards. */
export class SelectableSwapShift extends Model<Attributes> {
  readonly startAt: DateTime
  readonly endAt: DateTime
  readonly locationId
  readonly workAreaId
  readonly extraHours
  readonly color: string
  readonly defaultShift
  readonly shiftConfiguration
  readonly notes
  readonly plannedBreaks: PlannedBreakCollection
  readonly shifts

  constructor(source: Representative, shifts: readonly ShiftRecord[]) {
    // Records with the ids 41 and 52 give the model the id 41; without records it is undefined.
    super({ ...source, id: shifts[0]?.id, shifts })
    this.startAt = stringToDate(source.startAt, 'iso')
    this.endAt = stringToDate(source.endAt, 'iso')
    this.locationId = source.locationId
    this.workAreaId = source.workAreaId
    this.extraHours = source.extraHours
    this.color = `#${source.color ?? ''}`
    this.defaultShift = source.defaultShift
    this.shiftConfiguration = source.shiftConfiguration
    this.notes = source.notes
    this.plannedBreaks = PlannedBreakCollection.buildFromGraphQL(source.plannedBreaks)
    this.shifts = shifts
  }

  static fromDefaultShift(defaultShift: DefaultShift, shifts: readonly ShiftRecord[]): SelectableSwapShift {
    // The default shift goes in twice: spread out for its times, place and breaks, and whole
    // because name reads its title.
    return new SelectableSwapShift({ ...defaultShift, extraHours: false, defaultShift }, shifts)
  }

  static fromShiftConfiguration(
    shiftConfiguration: ShiftConfiguration,
    shifts: readonly ShiftRecord[],
  ): SelectableSwapShift {
    const { startAt, endAt, templateWeek } = shiftConfiguration
    const color = templateWeek?.color ?? null
    // A configuration lends its times and the colour of its week. The other required fields are
    // filled with empty values.
    const nothingElse = {
      locationId: null,
      workAreaId: null,
      notes: null,
      plannedBreaks: [],
      extraHours: false,
    }
    return new SelectableSwapShift({ ...nothingElse, startAt, endAt, color, shiftConfiguration }, shifts)
  }

  static fromCustomShift(shift: ShiftRecord, shifts: readonly ShiftRecord[]): SelectableSwapShift {
    const { localStartAt: startAt, localEndAt: endAt, locationsWorkAreaId: workAreaId } = shift
    const extraHours = Boolean(shift.extraHours)
    // The order matters: the local times have to follow the spread, or the record's own startAt
    // and endAt would win. The spread also brings along defaultShift and shiftConfiguration, so
    // name works here too.
    return new SelectableSwapShift({ ...shift, startAt, endAt, workAreaId, extraHours }, shifts)
  }

  get isOvertime(): boolean {
    return this.extraHours
  }

  get hasLocation(): boolean {
    // Tells whether there is an id. The lookup in location can still come back with null.
    return Boolean(this.locationId)
  }

  get hasWorkArea(): boolean {
    return Boolean(this.workAreaId)
  }

  get location() {
    return getLocationById(this.locationId) ?? null
  }

  get workArea() {
    return getWorkAreaById(this.workAreaId) ?? null
  }

  get name(): string | undefined {
    // A default shift decides the name even if it has no title; the template is not tried then.
    if (this.defaultShift) return this.defaultShift.title ?? undefined
    const week = this.shiftConfiguration?.templateWeek
    // A template 'Summer' with the week 'A' gives 'Summer - A'. Without a template name there is
    // no name at all, even if the week has one.
    return week?.template?.name ? `${week.template.name} - ${week.name ?? ''}` : undefined
  }
}
