/*
 * Shows a shift that still lacks its end, in two parts: a notice that names the day and can be
 * closed, and a footer with the start time and a way to add the end. The footer learns from
 * `usePendingRequest` whether a request for the change waits already. If so, it leads to that
 * request; if not, its button checks once more where the answer wasn't readable, and then opens
 * the shift's screen.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useIsInFront, useStackNavigation } from '@/core/navigation'
import { useHasEditTimesheetAuthorization, useTimeTrackingFeatureAvailability } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { isUnanswered } from '@/data/http'
import { hasFeature } from '@/data/rights'
import type { OpenShiftModel, ShiftModel } from '@/data/stores/attendance'
import { Button } from '@/orlim/atoms/Button'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { VectorIcon } from '@/orlim/icons/VectorIcon'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { PendingTag } from '../../components/rows'
import { EditRequestModel, useFetchEditTimesheetRequest } from '../../records/editRequests'
import { entryOf } from '../../records/shifts'
import { getBaseScreenParams } from '../../records/timesheet'

interface MissingClockOutWidgetProps {
  openShift?: OpenShiftModel
  onCloseWidget: () => void
}

/** Tells somebody that they seem to have gone home without clocking out. */
export function MissingClockOutWidget({ openShift, onCloseWidget }: MissingClockOutWidgetProps) {
  const { t, i18n } = useTranslation()
  // This comes after the hook, as React needs the same hooks in each render, with a shift or
  // without.
  if (!openShift) return null
  // Luxon's `setLocale` returns a new DateTime, so the shift keeps its own. In American English
  // the 5th of March reads "Mar 5"; other locales bring their own order.
  const date = openShift.date.setLocale(i18n.locale).toLocaleString({ month: 'short', day: 'numeric' })
  return (
    <View style={styles.widget}>
      <View style={styles.texts}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
          {t('screens.home.clock_in.missing_clock_out.title')}
        </TextComponent>
        <TextComponent fontSize="16" color="grey800">
          {t('screens.home.clock_in.missing_clock_out.description', { date })}
        </TextComponent>
      </View>
      <Touchable accessibilityLabel={t('common.close')} style={styles.cross} onPress={onCloseWidget}>
        <TokenIcon name="cross" color="grey600" size="s24" />
      </Touchable>
    </View>
  )
}

/** Whoever has to ask for the missing end asks once. */
function usePendingRequest(openShift: OpenShiftModel) {
  const isOffered = useTimeTrackingFeatureAvailability('time_tracking_edit_timesheet_authorization')
  const hasToAsk = useHasEditTimesheetAuthorization()
  const employeeId = useCurrentEmployeeId()
  // Nothing is asked unless the feature is offered and this person has to ask. The list is
  // narrowed to this employee, this shift and what is still pending, so one entry in it is enough
  // to say that a request waits.
  const { editTimesheetRequests, loadingEditRequests, isUnreadable, refetch } = useFetchEditTimesheetRequest({
    employeeIds: employeeId ? [employeeId] : [],
    shiftId: openShift.id,
    pending: true,
    skip: !isOffered || !hasToAsk,
  })
  // A request may have been sent or settled on another screen. The condition mirrors `skip`, as a
  // refetch by hand would otherwise ask for people who need no request. A failure is dropped here,
  // since nobody pressed anything and so nobody waits for a message.
  useOnReturn(() => {
    if (isOffered && hasToAsk) void refetch().catch(() => undefined)
  })
  // With an empty list this is undefined, which is what both the footer and `isAskedFor` test for.
  const [request] = editTimesheetRequests

  /** Whether a request waits already. Asks once more if that isn't known, and rejects if this is lost, too. */
  const isAskedFor = async () => {
    // The list was readable, so its answer counts and the press costs no further call.
    if (!isUnreadable) return request !== undefined
    const answer = await refetch().catch((failure: unknown) => {
      // Only a failure without an answer is passed on, and `resolve` turns it into a toast. Any
      // other failure counts as "no request known", so that it doesn't bar the way to the shift.
      if (isUnanswered(failure)) throw failure
      return undefined
    })
    // No answer, a gap anywhere on the way to the nodes, or zero nodes give false; one node gives
    // true.
    return Boolean(answer?.data?.attendance?.editTimesheetRequestsConnection.nodes.length)
  }
  // The model is built anew in each render, so its identity is no use as a dependency of an effect
  // or a memo.
  return {
    request: request && new EditRequestModel(request),
    isLoading: loadingEditRequests,
    isAskedFor,
  }
}

interface MissingClockOutFooterProps {
  openShift: OpenShiftModel
  /** The same shift as the day's list has it, where it does. */
  record?: ShiftModel
}

/** The shift without an end, and the way to give it one. */
export const MissingClockOutFooter = observer(function MissingClockOutFooter({
  openShift,
  record,
}: MissingClockOutFooterProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const showToast = useToast()
  const isInFront = useIsInFront()
  const { request, isLoading, isAskedFor } = usePendingRequest(openShift)
  const hasInconsistencies = hasFeature('dev_time_tracking_inconsistencies')

  const resolve = async () => {
    try {
      if (await isAskedFor()) return // the request takes the button's place
    } catch {
      return showToast(t('common.error'), 'error')
    }
    // The check may have taken a while. Whoever has left the screen meanwhile shouldn't have
    // another one opened on top of where they are now.
    if (!isInFront()) return
    // The route gets the day's own record as plain data where there is one, and otherwise an entry
    // made from the open shift. The id comes from the open shift in both cases.
    navigation.navigate(ROUTES.clockInShiftView, {
      ...getBaseScreenParams(openShift.referenceDate),
      shift: record?.toJS() ?? entryOf(openShift),
      shiftId: openShift.id,
      exceedsThreshold: true,
    })
  }

  // A waiting request takes the place of the button, so the two never show together. While
  // requests are loading the button stays disabled, as a press would come before the answer.
  return (
    <View style={styles.footer}>
      <TokenIcon name="clock" size="s24" color={hasInconsistencies ? 'grey700' : 'radical800'} />
      <TextComponent fontSize="16" fontWeight="medium">
        {`${openShift.clockIn.toFormat('HH:mm')} -`}
      </TextComponent>
      <Tag content="--:--" color="red1000" tagColor="radical100" />
      {hasInconsistencies && <VectorIcon icon="alert-circle-line" color="radical800" />}
      <View style={styles.resolve}>
        {request ? (
          <Touchable
            style={styles.request}
            onPress={() => navigation.navigate(ROUTES.clockInEditRequestEdit, { editRequest: request })}
          >
            <PendingTag />
            <LeadsOnMark />
          </Touchable>
        ) : (
          <Button
            size="300"
            enabled={!isLoading}
            title={t('screens.home.clock_in.missing_clock_out.resolve')}
            onPress={() => void resolve()}
          />
        )}
      </View>
    </View>
  )
})

/**
 * Room on each side that brings an s24 icon up to s44 for the finger: (44 - 24) / 2 = 10, going by
 * the token names. The cross takes it as padding and gives it back as a negative margin, so the
 * layout still treats it as the size of the icon.
 */
const TOUCH_ROOM = (dimensions.s44 - dimensions.s24) / 2

const styles = StyleSheet.create({
  widget: {
    flexDirection: 'row',
    gap: dimensions.s16,
    padding: dimensions.s16,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
  },
  texts: { flex: 1, gap: dimensions.s4 },
  cross: { alignSelf: 'flex-start', padding: TOUCH_ROOM, margin: -TOUCH_ROOM },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap', // on a narrow phone the button has no room beside the times
    alignItems: 'center',
    gap: dimensions.s8,
    padding: dimensions.s16,
  },
  request: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  resolve: { flexGrow: 1, alignItems: 'flex-end' },
})
