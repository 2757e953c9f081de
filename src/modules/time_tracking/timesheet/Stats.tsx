import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import { hasFeature } from '@/data/rights'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** Two figures stand side by side, on a narrow phone, too. */
const LARGEST_SCALE = 1.2

const Value = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.value}>
    <TextComponent
      tabular
      fontSize="24"
      fontWeight="semibold"
      textAlign="center"
      maxFontSizeMultiplier={LARGEST_SCALE}
    >
      {value}
    </TextComponent>
    <TextComponent
      fontSize="11"
      fontWeight="semibold"
      color="grey800"
      uppercase
      textAlign="center"
      maxFontSizeMultiplier={LARGEST_SCALE}
    >
      {label}
    </TextComponent>
  </View>
)

interface StatsProps {
  workedMinutes: number
  /** How far that is from what was expected. */
  balanceMinutes: number
  /** The day is not over, and its balance says nothing yet. */
  isTodayView?: boolean
}

/** What a day or a month comes to. */
export const Stats = observer(function Stats({
  workedMinutes,
  balanceMinutes,
  isTodayView = false,
}: StatsProps) {
  const { t } = useTranslation()
  const showsBalance =
    !isTodayView && hasFeature('dev_hour_balance_ui') && hasFeature('hour_balance_visibility')
  return (
    <View style={styles.band}>
      <Value
        label={t('screens.clock_in.hours_distribution.worked_hours')}
        value={minutesToText(workedMinutes)}
      />
      {showsBalance && (
        <Value
          label={t('screens.clock_in.hours_distribution.hour_balance')}
          value={minutesToText(balanceMinutes, false, true)}
        />
      )}
    </View>
  )
})

export const STATS_HEIGHT = dimensions.s80

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: dimensions.s16,
    minHeight: STATS_HEIGHT, // more with large texts
  },
  value: { flexShrink: 1, gap: dimensions.s4 },
})
