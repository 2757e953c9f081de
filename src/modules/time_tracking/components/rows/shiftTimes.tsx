import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { check24Hours, generateTimeText } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import type { ShiftModel } from '@/data/stores/attendance'
import { TextComponent, type TextComponentProps } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import {
  checkShiftHasInconsistencies,
  getInconsistenciesCalloutCopies,
  type InconsistencyMap,
} from '../../records/inconsistencies'
import { Dot } from './Dot'

export const RowText = (textProps: TextComponentProps) => (
  <TextComponent tabular fontSize="16" fontWeight="medium" {...textProps} />
)

/** The times of a shift as its owner reads them; nothing for an end that is still to come. */
export const getTimeTexts = (shift: ShiftModel) => {
  const is24Hours = check24Hours()
  return {
    from: generateTimeText(shift.get('clock_in'), is24Hours) ?? '',
    to: generateTimeText(shift.get('clock_out'), is24Hours),
  }
}

/** It ended, or even began, on the day after the one for which it counts. */
export const PlusOneDay = observer(function PlusOneDay({ shift }: { shift: ShiftModel }) {
  const { t } = useTranslation()
  if (!shift.showPlusOneDay) return null
  return <RowText color="grey800">({t('screens.clock_in.daily_view.plus_one_day')})</RowText>
})

/** What goes on right now. */
export const RunningMark = observer(function RunningMark({ shift }: { shift: ShiftModel }) {
  const { t } = useTranslation()
  return (
    <View style={styles.running}>
      <Dot blinking color={shift.workable ? 'green500' : 'yellow500'} />
      <RowText>{t('common.now')}</RowText>
    </View>
  )
})

/** Nobody knows when it ended. */
export const MissingTime = () => (
  <View style={styles.missing}>
    <RowText color="radical1200">--:--</RowText>
  </View>
)

interface ShiftAlertProps {
  shift: ShiftModel
  /** Those of the month. */
  inconsistencies: InconsistencyMap
}

/** Everything that is wrong with the day is wrong with this shift. */
export const ShiftAlert = observer(function ShiftAlert({ shift, inconsistencies }: ShiftAlertProps) {
  const isShown =
    hasFeature('dev_time_tracking_inconsistencies') &&
    Boolean(shift.get('clock_out')) &&
    checkShiftHasInconsistencies(shift, inconsistencies)
  if (!isShown) return null
  const copies = getInconsistenciesCalloutCopies(inconsistencies.get(shift.get('date') ?? ''))
  return (
    <View
      collapsable={false} // or phones would leave it out, and the warning with it
      role="img"
      aria-label={copies.map(({ title }) => title).join(', ')}
    >
      <VectorIcon icon="alert-circle-line" color="radical800" />
    </View>
  )
})

const styles = StyleSheet.create({
  running: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  missing: {
    paddingHorizontal: dimensions.s8,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.radical200,
  },
})
