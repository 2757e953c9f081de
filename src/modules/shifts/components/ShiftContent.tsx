import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import type { StatsCollection } from '../records/StatsCollection'
import { Line } from './Line'
import { beganTheDayBefore, ShiftTime } from './ShiftTime'

interface ShiftContentProps {
  shift: PlannedShiftModel
  /** The day that the shift is shown on, in the table. Elsewhere it is told whole. */
  date?: DateTime
  stats: StatsCollection
  nightShiftWeekBefore?: boolean
  hideOvertime?: boolean
  hideIcons?: boolean
  /** Shows a long name whole. */
  hideEllipsis?: boolean
  /** Marks a swap under way. Unless told, the shift knows. */
  dashed?: boolean
}

/** What else there is to know about a shift, as small signs. */
const DetailIcons = observer(function DetailIcons({ shift }: Pick<ShiftContentProps, 'shift'>) {
  const icons = [
    ...(shift.notes ? ['comment'] : []),
    ...(shift.plannedBreaks.isEmpty ? [] : ['coffee']),
    ...(shift.workArea ? ['space-control'] : []),
    ...(shift.location ? ['pin'] : []),
  ]
  if (icons.length === 0) return null
  return (
    <View style={styles.icons}>
      {icons.map(icon => (
        <VectorIcon key={icon} icon={icon} size="small" color="grey600" />
      ))}
    </View>
  )
})

/** A shift as every screen draws it. */
export const ShiftContent = observer(function ShiftContent({
  shift,
  date,
  stats,
  nightShiftWeekBefore = false,
  hideOvertime = false,
  hideIcons = false,
  hideEllipsis = false,
  dashed = shift.pendingSwapShifts.length > 0 || shift.pendingSwapShiftsRequests.length > 0,
}: ShiftContentProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.content}>
      <Line shift={shift} stats={stats} dashed={dashed} />
      <View style={styles.texts}>
        {shift.isOvertime && !hideOvertime && (
          <TextComponent fontSize="12" fontWeight="bold" uppercase>
            {t('screens.shifts.details.overtime_tag')}
          </TextComponent>
        )}
        {!!shift.name && (
          <TextComponent fontWeight="semibold" numberOfLines={hideEllipsis ? undefined : 1}>
            {shift.name}
          </TextComponent>
        )}
        <ShiftTime shift={shift} date={date} nightShiftWeekBefore={nightShiftWeekBefore} />
        {!hideIcons && !beganTheDayBefore(shift, date) && <DetailIcons shift={shift} />}
      </View>
    </View>
  )
})

/** The hours of a night with their mark stand on one line, and no language's word for overtime is broken. */
const LEAST_WIDTH = 146

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    width: '80%',
    minWidth: LEAST_WIDTH,
  },
  texts: { flex: 1 },
  icons: { flexDirection: 'row', gap: dimensions.s8, marginTop: dimensions.s4 },
})
