/*
 * Lays out the day's shifts and breaks as a table with start, end, kind of break and duration. The
 * parent passes the rule for when a duration is too long; each row applies it to its own shift and
 * then shows dashes in place of a misleading end and duration.
 */
import { observer } from 'mobx-react-lite'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import type { ShiftModel } from '@/data/stores/attendance'
import { TextComponent, type TextComponentProps } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { useClockInBreakConfigurations } from '../../records/breakConfigurations'

/** Any larger, and a narrow phone has no room for the four columns. */
const LARGEST_SCALE = 1.1

/**
 * The caller's props come last, so they win over the defaults: the break's name gets two lines
 * that way, where other cells have one.
 */
const Cell = ({ children, ...textProps }: PropsWithChildren<TextComponentProps>) => (
  <TextComponent
    tabular
    fontSize="16"
    fontWeight="medium"
    numberOfLines={1}
    maxFontSizeMultiplier={LARGEST_SCALE}
    {...textProps}
  >
    {children}
  </TextComponent>
)

/**
 * Three headings stand over four columns, as the break has none. The widths have to add up alike:
 * 1 + 1 + 2.4 here and 1 + 1 + 1 + 1.4 in a row, both 4.4. Change one sum without the other and
 * the columns no longer line up.
 */
function ShiftHeader() {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <Cell color="grey800" style={styles.column}>
        {t('screens.home.clock_in.table.headers.from')}
      </Cell>
      <Cell color="grey800" style={styles.column}>
        {t('screens.home.clock_in.table.headers.to')}
      </Cell>
      <Cell color="grey800" textAlign="right" style={styles.wideColumn}>
        {t('screens.home.clock_in.table.headers.duration')}
      </Cell>
    </View>
  )
}

/**
 * A hook despite being called amid the cells, so `Shift` must call it in each render, without a
 * condition around it.
 */
function useBreakLabel({ workable, timeSettingsBreakConfigId }: ShiftModel) {
  const { t } = useTranslation()
  const { hasPaidBreaksFF, allBreaks } = useClockInBreakConfigurations()
  if (workable) return ''
  if (!hasPaidBreaksFF) return t('screens.clock_in.break')
  // An id that isn't among the known breaks leaves the cell empty.
  return allBreaks.find(({ id }) => id === timeSettingsBreakConfigId)?.name ?? ''
}

type Exceeds = (duration: number) => boolean

interface ShiftProps {
  shift: ShiftModel
  exceedsEstimatedThreshold: Exceeds
}

const Shift = observer(function Shift({ shift, exceedsEstimatedThreshold }: ShiftProps) {
  const { t } = useTranslation()
  // An open shift from 08:00 reads "08:00", "now" and its duration. Once it is too long, it reads
  // "08:00", "-" and "-". An open break keeps "now" however long it lasts, since `workable` has to
  // be true.
  const { isOpen, workable, duration } = shift
  // Nobody knows how long a forgotten shift was. What is closed counts among the day's minutes already.
  const isOverrun = isOpen && workable === true && exceedsEstimatedThreshold(duration)
  return (
    <View style={styles.row}>
      <Cell style={styles.column}>{shift.get('clock_in')}</Cell>
      <Cell style={styles.column}>{shift.get('clock_out') || (isOverrun ? '-' : t('common.now'))}</Cell>
      <Cell numberOfLines={2} style={styles.column}>
        {useBreakLabel(shift)}
      </Cell>
      <Cell textAlign="right" style={styles.durationColumn}>
        {isOverrun ? '-' : minutesToText(duration, true)}
      </Cell>
    </View>
  )
})

interface ShiftsListProps {
  shifts: readonly ShiftModel[]
  exceedsEstimatedThreshold: Exceeds
}

/** The day so far, one stretch of work or break a row. */
export const ShiftsList = ({ shifts, exceedsEstimatedThreshold }: ShiftsListProps) => (
  <View style={styles.table}>
    <ShiftHeader />
    {shifts.map(shift => (
      <Shift key={shift.id} shift={shift} exceedsEstimatedThreshold={exceedsEstimatedThreshold} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  table: { gap: dimensions.s12, padding: dimensions.s16 },
  row: { flexDirection: 'row' },
  column: { flex: 1 },
  durationColumn: { flex: 1.4 },
  wideColumn: { flex: 2.4 },
})
