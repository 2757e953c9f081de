import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { CacheableCollection } from '@/data/rest'

import { SelectableSwapShift } from './SelectableSwapShift'

type ShiftRecord = SelectableSwapShiftFragment

/** The platform's moments are texts that sort by themselves. */
const compareTexts = (one: string | null, other: string | null) =>
  (one ?? '') < (other ?? '') ? -1 : Number(one !== other)

const byStartThenEnd = (one: ShiftRecord, other: ShiftRecord) =>
  compareTexts(one.localStartAt, other.localStartAt) || compareTexts(one.localEndAt, other.localEndAt)

/** The same for shifts that only differ in who holds them. What is absent equals nothing but what is absent too. */
const planOf = (shift: ShiftRecord) =>
  JSON.stringify([
    shift.defaultShift?.id,
    shift.localStartAt,
    shift.localEndAt,
    shift.extraHours,
    shift.locationId,
    shift.locationsWorkAreaId,
    shift.shiftConfiguration?.id,
    shift.plannedBreaks.map(({ duration, startAt, endAt, breakConfigurationName }) => [
      duration,
      startAt,
      endAt,
      breakConfigurationName,
    ]),
  ])

function toSelectable(head: ShiftRecord, shifts: readonly ShiftRecord[]) {
  const isShared = shifts.length > 1
  if (isShared && head.defaultShift) return SelectableSwapShift.fromDefaultShift(head.defaultShift, shifts)
  if (isShared && head.shiftConfiguration) {
    return SelectableSwapShift.fromShiftConfiguration(head.shiftConfiguration, shifts)
  }
  return SelectableSwapShift.fromCustomShift(head, shifts)
}

export class SelectableSwapShiftCollection extends CacheableCollection<SelectableSwapShift> {
  /** One entry for each shift that was planned, whoever and however many hold it, in the order of the day. */
  static buildFromGraphQL(items: readonly ShiftRecord[]): SelectableSwapShiftCollection {
    const groups = new Map<string, [ShiftRecord, ...ShiftRecord[]]>()
    for (const shift of [...items].sort(byStartThenEnd)) {
      const group = groups.get(planOf(shift))
      if (group) group.push(shift)
      else groups.set(planOf(shift), [shift])
    }
    return new SelectableSwapShiftCollection([...groups.values()].map(group => toSelectable(group[0], group)))
  }
}
