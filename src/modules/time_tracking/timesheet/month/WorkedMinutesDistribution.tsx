import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { dateToBackendString } from '@/core/dates'
import { hasFeature } from '@/data/rights'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import { getInconsistenciesCalloutCopies, type InconsistencyMap } from '../../records/inconsistencies'
import { ProgressRing } from './ProgressRing'

/** Whole per cents of what was expected: a day that is nearly full is not full. */
export const getProportion = (worked: number, estimated: number) =>
  estimated === 0 ? 0 : Math.floor((worked * 100) / estimated)

const Square = ({ color, label, children }: PropsWithChildren<{ color: ColorName; label?: string }>) => (
  <View
    key={label} // a view for each name: Android never takes one away, and a day put right would keep its warning
    role={label ? 'img' : undefined}
    aria-label={label}
    style={[styles.square, { backgroundColor: colors[color] }]}
  >
    {children}
  </View>
)

interface WorkedMinutesDistributionProps {
  date: DateTime
  /** Minutes that were worked. */
  totalDuration: number
  estimatedMinutesPerDay: number
  /** Those of the month. */
  inconsistencies: InconsistencyMap
}

/** Tells at a glance whether a day was worked in full, in part or not at all, or needs to be put right. */
export const WorkedMinutesDistribution = observer(function WorkedMinutesDistribution({
  date,
  totalDuration,
  estimatedMinutesPerDay,
  inconsistencies,
}: WorkedMinutesDistributionProps) {
  const found = inconsistencies.get(dateToBackendString(date))
  if (found && hasFeature('dev_time_tracking_inconsistencies')) {
    const titles = getInconsistenciesCalloutCopies(found).map(({ title }) => title)
    return (
      <Square color="radical100" label={titles.join(', ')}>
        <VectorIcon icon="alert-circle-line" color="radical800" />
      </Square>
    )
  }
  if (estimatedMinutesPerDay !== 0 && totalDuration >= estimatedMinutesPerDay) {
    return (
      <Square color="viridian100">
        <TokenIcon name="tick" size="s24" color="viridian1000" />
      </Square>
    )
  }
  const percentage = getProportion(totalDuration, estimatedMinutesPerDay)
  return percentage === 0 ? (
    <Square color="grey200">
      <ProgressRing percentage={0} trackColor="grey400" />
    </Square>
  ) : (
    <Square color="champagne100">
      <ProgressRing percentage={percentage} trackColor="champagne200" />
    </Square>
  )
})

const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s36,
    height: dimensions.s36,
    borderRadius: borderRadius.abs08,
  },
})
