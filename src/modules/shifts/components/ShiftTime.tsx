import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { TextComponent } from '@/orlim/atoms/TextComponent'

interface ShiftTimeProps {
  shift: PlannedShiftModel
  /** The day that the shift is shown on, in the table. Elsewhere it is told whole. */
  date?: DateTime
  /** It began before the week that is shown, and ends on the first day of it. */
  nightShiftWeekBefore?: boolean
}

/** Stands for an hour of another day. */
const ELSEWHERE = '...'

/** Whether a shift is shown on the second of the two days that it counts for. */
export const beganTheDayBefore = (shift: PlannedShiftModel, date: DateTime | undefined): boolean =>
  !!date && shift.isOvernightByCalendarDay && shift.isNightShift && !shift.isSameDate(date)

/** From when until when, as far as it lies on the day. */
export const ShiftTime = observer(function ShiftTime({ shift, date, nightShiftWeekBefore }: ShiftTimeProps) {
  const { t } = useTranslation()
  const { isNightShift, isOvernightByCalendarDay } = shift
  const isCutOff = !!date && isOvernightByCalendarDay && isNightShift
  const beganBefore = isOvernightByCalendarDay ? beganTheDayBefore(shift, date) : nightShiftWeekBefore
  const start = beganBefore ? ELSEWHERE : shift.startAt
  const end = isCutOff && !shift.isSameEndDate(date) ? ELSEWHERE : shift.endAt
  return (
    <TextComponent fontWeight="medium" tabular>
      {`${start} - ${end}`}
      {isNightShift && !isCutOff && !nightShiftWeekBefore && (
        <TextComponent fontSize="12" fontWeight="medium" color="grey750">
          {` ${t('screens.shifts.details.plus_1_day_tag')}`}
        </TextComponent>
      )}
    </TextComponent>
  )
})
