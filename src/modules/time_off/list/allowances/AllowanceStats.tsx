/*
 * Lists the allowances of one employee, the first one always in view and the others behind a
 * button that unfolds them. Each is drawn by an AllowanceCycles of its own, which loads its
 * amounts and steps through its cycles by itself. What they share is the employee and the starting
 * day, which is derived from the chosen policy period.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useDay } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { employeeStore } from '@/data/stores/people'
import type { AllowanceModel, PolicyTimelineItem } from '@/data/stores/timeoff'
import { Button } from '@/orlim/atoms/Button'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { Unfolding } from '@/orlim/atoms/Unfolding'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { AllowanceCycles } from './AllowanceCycles'
import { getOriginalReferenceDate } from './referenceDate'

interface AllowanceStatsProps {
  allowances: readonly AllowanceModel[]
  currentEmployeeId: number
  /**
   * Without one, the balances are seen from today.
   */
  timelineItem?: PolicyTimelineItem
}

/** What is left of each allowance: the first one at a glance, the others on demand. */
export const AllowanceStats = observer(function AllowanceStats({
  allowances,
  currentEmployeeId,
  timelineItem,
}: AllowanceStatsProps) {
  const { t } = useTranslation()
  // Kept here and not in the cards, so the list stays unfolded when a new day gives the cards new
  // keys.
  const [expanded, setExpanded] = useState(false)
  const day = useDay()
  const employee = employeeStore().get(currentEmployeeId)
  // An empty list leaves first undefined, which the next check turns into the message; an employee
  // that the store doesn't hold ends there too.
  const [first, ...others] = allowances
  if (!first || !employee) {
    return (
      <View style={styles.nothing}>
        <CenteredMessage content={t('screens.timeoff_list.no_allowances')} />
      </View>
    )
  }

  // Worked out at each render, since it may be the present moment. AllowanceCycles takes it as the
  // initial value of its state, so the day in the key matters: a new key mounts the card afresh,
  // and it starts from the new date.
  const originalReferenceDate = getOriginalReferenceDate(timelineItem)
  const renderAllowance = (allowance: AllowanceModel) => (
    <AllowanceCycles
      key={`${allowance.id} ${day}`} // what was left yesterday, or last year, is told anew
      allowance={allowance}
      employee={employee}
      originalReferenceDate={originalReferenceDate}
    />
  )
  // With three allowances there is one card and a button that counts two more; with a single one
  // the button is left out altogether.
  return (
    <View style={styles.cards}>
      {renderAllowance(first)}
      {others.length > 0 && (
        <View>
          <Unfolding isOpen={expanded}>
            <View style={[styles.cards, styles.others]}>{others.map(renderAllowance)}</View>
          </Unfolding>
          <View style={styles.selector}>
            <Button
              variant="transparent"
              size="300"
              icon={expanded ? 'chevron-up' : 'chevron-down'}
              title={
                expanded
                  ? t('screens.timeoff_list.allowance_stats.show_less')
                  : t('screens.timeoff_list.allowance_stats.show_more', { count: others.length })
              }
              onPress={() => setExpanded(!expanded)}
            />
          </View>
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  cards: { gap: dimensions.s16 },
  others: { paddingBottom: dimensions.s16 },
  nothing: { paddingVertical: dimensions.s24 },
  selector: { alignItems: 'center' },
})
