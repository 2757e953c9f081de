/*
 * Shows the breaks of a shift as boxes with a name, the planned times and, for planners, a tag
 * telling paid from unpaid. The list decides once per render whether the tag is due; Times then
 * turns a break into a range, a duration or both through getBreakTimes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import type { PlannedBreak } from '@/data/stores/planning'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { getBreakTimes } from '../components/getBreakTimes'
import { Details, Dot, IconText } from '../components/IconText'
import { Heading } from './Heading'

interface BreaksProps {
  plannedBreaks: readonly PlannedBreak[]
  /**
   * Decides which clock time a break shows, as the same moment reads differently from zone to
   * zone.
   */
  timezone: string
}

/** The breaks of a shift. Whether one is paid concerns those who plan. */
export const Breaks = observer(function Breaks({ plannedBreaks, timezone }: BreaksProps) {
  const { t } = useTranslation()
  // The right is asked of the store's current employee, not of the one whose shift it is.
  const isPlanner = can(Verbs.manageShifts, employeeStore().current)
  return (
    <View style={styles.breaks}>
      <Heading>{t('screens.shifts.breaks.label_new')}</Heading>
      {plannedBreaks.map(plannedBreak => (
        <View key={plannedBreak.id} style={styles.box}>
          <View style={styles.name}>
            <TextComponent fontSize="16" style={styles.text}>
              {plannedBreak.breakConfigurationName}
            </TextComponent>
            {isPlanner && (
              <Tag
                content={t(
                  plannedBreak.isPaid ? 'screens.shifts.breaks.paid' : 'screens.shifts.breaks.unpaid',
                )}
                color="grey1000"
                tagColor={plannedBreak.isPaid ? 'lime200' : 'malibu200'}
                fontWeight="medium"
              />
            )}
          </View>
          <Times plannedBreak={plannedBreak} timezone={timezone} />
        </View>
      ))}
    </View>
  )
})

/**
 * A fixed break with a start shows only its range, a flexible one only its duration. A
 * semi-flexible one with a start and 30 minutes shows both, with the dot between them. If neither
 * is known, the row stays empty.
 */
function Times({ plannedBreak, timezone }: { plannedBreak: PlannedBreak; timezone: string }) {
  const { t } = useTranslation()
  // A duration of 0 comes back as undefined. That matters below, where a bare 0 before && would be
  // rendered as a number outside a text, which React Native doesn't allow.
  const { range, duration } = getBreakTimes(plannedBreak, timezone)
  return (
    <Details>
      {range && <IconText icon="lock-locked">{t('screens.shifts.breaks.range', range)}</IconText>}
      {range && duration && <Dot />}
      {duration && <IconText icon="coffee">{t('screens.shifts.breaks.duration', { duration })}</IconText>}
    </Details>
  )
}

/**
 * The name may shrink, so a long one wraps and leaves room for the tag.
 */
const styles = StyleSheet.create({
  breaks: { gap: dimensions.s8 },
  box: {
    gap: dimensions.s4,
    padding: dimensions.s12,
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs012,
  },
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: dimensions.s8 },
  text: { flexShrink: 1 },
})
