import { observer } from 'mobx-react-lite'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { ShiftModel } from '@/data/stores/attendance'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { InconsistencyMap } from '../../records/inconsistencies'
import { getTimeTexts, MissingTime, PlusOneDay, RowText, RunningMark, ShiftAlert } from './shiftTimes'
import { TimesheetTag } from './TimesheetTag'

interface DetailsProps {
  shift: ShiftModel
  /** Those of the month. */
  inconsistencies: InconsistencyMap
}

/** Long times go on below each other, and the status keeps its place. */
const Times = ({ children }: PropsWithChildren) => <View style={styles.times}>{children}</View>

/** The times of a shift that its owner may change without asking. */
export const ShiftRowDetails = observer(function ShiftRowDetails({ shift, inconsistencies }: DetailsProps) {
  if (!shift.has('clock_in') || !shift.has('clock_out')) return null
  const { from, to } = getTimeTexts(shift)
  return (
    <Times>
      <RowText>{to ? `${from} - ${to}` : `${from} -`}</RowText>
      <PlusOneDay shift={shift} />
      <ShiftAlert shift={shift} inconsistencies={inconsistencies} />
      {!to && <RunningMark shift={shift} />}
    </Times>
  )
})

export const PendingTag = () => {
  const { t } = useTranslation()
  return (
    <TimesheetTag color="champagne200" colorDot="champagne200">
      {t('screens.clock_in.requests.status.pending')}
    </TimesheetTag>
  )
}

interface DetailsWithStatusProps extends DetailsProps {
  /** The running shift's. */
  openShiftId: number | undefined
  hasEditRequest: boolean
  /** With it, the day would be longer than it was meant to be. */
  exceedsThreshold: boolean
  /** Whoever forgets to clock out has to say later when it was. */
  missingClockOutEnabled: boolean
}

/** The times of a shift whose changes need approval, and whether something is still to be decided about it. */
export const DetailsWithStatus = observer(function DetailsWithStatus({
  shift,
  inconsistencies,
  openShiftId,
  hasEditRequest,
  exceedsThreshold,
  missingClockOutEnabled,
}: DetailsWithStatusProps) {
  const { t } = useTranslation()
  const { from, to } = getTimeTexts(shift)
  const isLive = isOpenRow(shift, openShiftId) && !exceedsThreshold && !missingClockOutEnabled
  const isUnresolved = missingClockOutEnabled && exceedsThreshold && !to
  return (
    <>
      <Times>
        <RowText>{to ? `${from} - ${to}` : `${from} -`}</RowText>
        {to ? <ShiftAlert shift={shift} inconsistencies={inconsistencies} /> : null}
        {!to && (isLive ? <RunningMark shift={shift} /> : <MissingTime />)}
        <PlusOneDay shift={shift} />
      </Times>
      {hasEditRequest && <PendingTag />}
      {!hasEditRequest && isUnresolved && (
        <TimesheetTag color="champagne200">{t('screens.clock_in.daily_view.unresolved')}</TimesheetTag>
      )}
    </>
  )
})

export const isOpenRow = (shift: ShiftModel, openShiftId: number | undefined) =>
  shift.isOpen && shift.id !== undefined && shift.id === openShiftId

/** A shift that somebody has asked for, and that is no shift yet. */
export const EditRequestDetails = () => {
  const { t } = useTranslation()
  return (
    <>
      <Times>
        <RowText>{t('screens.clock_in.edit_request.add_request')}</RowText>
      </Times>
      <PendingTag />
    </>
  )
}

const styles = StyleSheet.create({
  times: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: dimensions.s8,
    minHeight: dimensions.s32,
  },
})
