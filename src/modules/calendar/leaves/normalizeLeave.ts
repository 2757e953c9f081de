/*
 * Turns a leave from the API into plain values for a row. Dates and kind each go through a helper
 * that picks among translated texts, so the result is in the language set at the time of the call.
 */
import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { t } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import type { BottomSheetLeaveFragment } from '@/data/graphql/generated/fragments/BottomSheetLeave'
import { getLeaveTypeLabel } from '@/data/stores/timeoff'
import { baseColors } from '@/orlim/foundations/baseTheme'

const UNKNOWN = baseColors.viridian600

const monthDay = (date: string | null) =>
  date ? raiseFirstLetter(formatDateWithLocale(stringToDate(date, 'iso'), 'monthDay')) : ''

function describeRange({ startOn, finishOn }: BottomSheetLeaveFragment): string {
  // A missing end becomes an empty text, which selects the indefinite wording: "May 20
  // (Indefinite)". Equal texts, as for a single day, give just "May 20".
  const [from, to] = [monthDay(startOn), monthDay(finishOn)]
  if (from === to) return from
  return to ? t('common.from_date_to_date', { from, to }) : t('common.from_date_to_indefinite', { from })
}

/** Not everybody may know what kind of leave it is. */
function describeType({ leaveType }: BottomSheetLeaveFragment) {
  if (!leaveType) return { name: t('common.leave_types.generic'), color: UNKNOWN }
  const { identifier, name, color } = leaveType
  // A name counts for custom kinds alone. Others, and a custom one whose name is null, get the
  // label that belongs to the identifier.
  const ownName = identifier === 'custom' ? name : undefined
  return {
    name: raiseFirstLetter(ownName ?? getLeaveTypeLabel(identifier ?? undefined)),
    color: color ? (`#${color}` as const) : UNKNOWN,
  }
}

/** A leave as its row shows it. */
export const normalizeLeave = (leave: BottomSheetLeaveFragment) => ({
  employeeId: leave.employee?.id,
  fullName: leave.employee?.fullName ?? '',
  avatarUri: leave.employee?.access?.avatar,
  rangeTitle: describeRange(leave),
  type: describeType(leave),
})
