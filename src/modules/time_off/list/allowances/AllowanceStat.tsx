/*
 * Draws the card of one allowance in one cycle: its name and dates between two chevrons, and three
 * amounts below them. It holds no state of its own. A chevron hands the neighbouring cycle to
 * setNewCycle, and the card changes once its owner passes a new referenceCycle and allowanceStat.
 * Dates and chevrons follow referenceCycle while the amounts come straight from allowanceStat, so
 * the two props have to belong together.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { formatBackendDateToMonthYear } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { fromCents, toCents } from '@/core/text'
import type { AllowanceStatModel, Cycle } from '@/data/stores/timeoff'
import { Button } from '@/orlim/atoms/Button'
import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { shrinkInto } from '@/platform/shrinkingText'

import { ALLOWANCE_CARD_HEIGHT } from './AllowanceCycleLoader'

interface AllowanceStatProps {
  name: string
  isHourly: boolean
  /**
   * Read for the amounts as they stand and for the neighbours of referenceCycle; nothing is
   * fetched here.
   */
  allowanceStat: AllowanceStatModel
  referenceCycle: Cycle
  setNewCycle: (cycle: Cycle) => void
}

/** To the hundredth, like all amounts: the platform doesn't round. Null has no limit. */
function Amount({ amount, label }: { amount?: number | null; label: string }) {
  // Going to cents and back turns 23.666666666666668 into 23.67. The tests are == null, so an
  // undefined amount reads as unlimited just as null does, while 0 is still shown as a number.
  const { t } = useTranslation()
  return (
    <View style={styles.amount}>
      <View style={styles.figure}>
        <TextComponent
          adjustsFontSizeToFit
          fontSize={amount == null ? '16' : '24'} // a word is wider than any number
          fontWeight="semibold"
          color="grey800"
          numberOfLines={1}
        >
          {amount == null ? t('screens.timeoff_list.summary.unlimited') : fromCents(toCents(amount))}
        </TextComponent>
      </View>
      <TextComponent
        {...shrinkInto(2, label)}
        textBreakStrategy="simple" // any other would sooner break a word than let it shrink
        fontSize="11"
        fontWeight="semibold"
        color="grey800"
        textAlign="center"
        uppercase
        style={styles.label}
      >
        {label}
      </TextComponent>
    </View>
  )
}

export const AllowanceStat = observer(function AllowanceStat({
  name,
  isHourly,
  allowanceStat,
  referenceCycle,
  setNewCycle,
}: AllowanceStatProps) {
  const { t } = useTranslation()
  // Serves both the line under the name and the chevrons' accessibility labels, so a screen reader
  // hears which months a chevron leads to.
  const describe = ({ begin, end }: Cycle) =>
    t('screens.timeoff_list.cycle_dates', {
      startCycle: formatBackendDateToMonthYear(begin),
      endCycle: formatBackendDateToMonthYear(end),
    })
  // Without a cycle the button is still laid out, but disabled and taken out of the accessibility
  // tree, for which the View sets both aria-hidden and Android's importantForAccessibility. The
  // check within onPress also narrows the type, as cycle is optional.
  const renderStep = (icon: 'chevron-left' | 'chevron-right', cycle?: Cycle) => (
    // Where there is no other cycle, the chevron only keeps the title in the middle.
    <View aria-hidden={!cycle} importantForAccessibility={cycle ? 'auto' : 'no-hide-descendants'}>
      <Button
        variant="transparent"
        size="400"
        icon={icon}
        accessibilityLabel={cycle && describe(cycle)}
        enabled={!!cycle}
        onPress={() => cycle && setNewCycle(cycle)}
      />
    </View>
  )
  // These three take no cycle as argument: stepping to another cycle changes them only because the
  // owner then passes the stat of another day.
  const { accruedUnits, availableDays, usedDays } = allowanceStat
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        {renderStep('chevron-left', allowanceStat.prevCycle(referenceCycle))}
        <View style={styles.titles}>
          <TextComponent fontWeight="semibold" numberOfLines={1}>
            {name}
          </TextComponent>
          <TextComponent color="grey800" textAlign="center" numberOfLines={2}>
            {describe(referenceCycle)}
          </TextComponent>
        </View>
        {renderStep('chevron-right', allowanceStat.nextCycle(referenceCycle))}
      </View>
      <View style={styles.amounts}>
        <Amount
          amount={accruedUnits}
          label={t(`screens.timeoff_list.summary.accrued_${isHourly ? 'hours' : 'days'}`)}
        />
        <Amount
          amount={availableDays}
          label={t(`screens.timeoff_list.summary.available_${isHourly ? 'hours' : 'days'}`)}
        />
        <Amount
          amount={usedDays}
          label={t(`screens.timeoff_list.summary.taken_${isHourly ? 'hours' : 'days'}`)}
        />
      </View>
    </Card>
  )
})

/**
 * The height is a minimum, shared with the loader: the card takes the loader's place without
 * shrinking, yet can grow when a label or the dates need a second line.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    minHeight: ALLOWANCE_CARD_HEIGHT,
    paddingHorizontal: dimensions.s8,
    paddingVertical: dimensions.s12,
    gap: dimensions.s12,
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  titles: { flex: 1, alignItems: 'center' },
  amounts: { flexDirection: 'row' },
  amount: { flex: 1, gap: dimensions.s4, paddingHorizontal: dimensions.s2 },
  label: { lineHeight: dimensions.s12 }, // some languages need two lines
  figure: { alignItems: 'center', justifyContent: 'center', minHeight: dimensions.s32 },
})
