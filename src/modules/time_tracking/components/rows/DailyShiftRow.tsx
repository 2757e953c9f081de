/*
 * Draws one entry of a day as a row and opens the screen that fits it. The entry is a shift or an
 * edit request, and its class decides which details are drawn and where a press leads. For shifts,
 * asksFirst makes a further difference: when it holds, the row also shows a status, and a press
 * goes to the shift's undecided request if there is one.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTimeTrackingFeatureAvailability } from '@/data/availability'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import type { ShiftModel } from '@/data/stores/attendance'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { EditRequestModel } from '../../records/editRequests'
import type { InconsistencyMap } from '../../records/inconsistencies'
import { DetailsWithStatus, EditRequestDetails, isOpenRow, ShiftRowDetails } from './rowDetails'

/** One of a day's entries, or a new one that waits for approval. */
export type DailyRow = ShiftModel | EditRequestModel

interface DailyShiftRowProps {
  shift: DailyRow
  openShiftId: number | undefined
  /** The day's, as far as nobody has decided. */
  editRequests: readonly EditRequestModel[]
  /** Those of the month. */
  inconsistencies: InconsistencyMap
  exceedsThreshold: boolean
  missingClockOutEnabled: boolean
  hasEditTimesheetAuthorization: boolean
}

/** A line of the day: what it was, from when to when, and what there is to say about it. */
export const DailyShiftRow = observer(function DailyShiftRow({
  shift: item,
  openShiftId,
  editRequests,
  inconsistencies,
  exceedsThreshold,
  missingClockOutEnabled,
  hasEditTimesheetAuthorization,
}: DailyShiftRowProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.clockInDailyView)
  const isOffered = useTimeTrackingFeatureAvailability('time_tracking_edit_timesheet_authorization')
  // Both have to hold, the feature and the authorization. With only one of them a shift's row
  // looks and acts as if there were no requests.
  const asksFirst = isOffered && hasEditTimesheetAuthorization

  const isRequest = item instanceof EditRequestModel
  // A request stands for itself; for a shift the first request that names its id is taken. The
  // check for an id comes first because a request without one would otherwise match a shift that
  // has none either.
  const editRequest = isRequest
    ? item
    : editRequests.find(({ attendanceShiftId }) => attendanceShiftId && attendanceShiftId === item.id)

  const renderDetails = () => {
    // Requests have to be sorted out first: from here on TypeScript knows the item as a shift,
    // which the other two components expect.
    if (isRequest) return <EditRequestDetails />
    const details = { shift: item, inconsistencies }
    if (!asksFirst) return <ShiftRowDetails {...details} />
    const status = { openShiftId, exceedsThreshold, missingClockOutEnabled }
    return <DetailsWithStatus {...details} {...status} hasEditRequest={editRequest !== undefined} />
  }

  const handlePress = () => {
    if (isRequest) return navigation.navigate(ROUTES.clockInEditRequestEdit, { editRequest: item })
    const isLatestOpen = isOpenRow(item, openShiftId)
    // The request was looked up regardless of asksFirst, but it is followed only when that holds.
    // Otherwise the shift itself opens.
    if (asksFirst && editRequest) {
      return navigation.navigate(ROUTES.clockInEditRequestEdit, { ...params, editRequest })
    }
    // The shift is passed as plain data instead of the model. What follows the spread replaces the
    // day view's own params, and workLocationType is cleared so that an earlier choice isn't
    // carried into this shift.
    navigation.navigate(ROUTES.clockInShiftView, {
      ...params,
      shift: item.toJS(),
      shiftId: item.id,
      workLocationType: undefined,
      isLatestOpen,
      exceedsThreshold,
    })
  }

  // Shifts and requests both have this, so one check gives either of them its icon and the name
  // that a screen reader says.
  const isWork = item.workable
  return (
    <Touchable style={styles.row} onPress={handlePress}>
      <View
        collapsable={false} // or phones would leave it out, and its name with it
        role="img"
        aria-label={t(isWork ? 'screens.clock_in.shift' : 'screens.clock_in.break')}
      >
        <TokenIcon name={isWork ? 'clock-in' : 'coffee'} size="s24" color="grey800" />
      </View>
      <View style={styles.details}>{renderDetails()}</View>
      <LeadsOnMark />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12, padding: dimensions.s16 },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
})
