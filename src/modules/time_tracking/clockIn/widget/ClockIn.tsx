/*
 * Draws the widget's content from props: the header and list of the day in an expandable area, the
 * footer with the buttons, and beside them the location sheet and the code scanner. One busy flag
 * ties them together: the footer gets its setter, and while it is set a loader takes the content's
 * place, the scanner is gone and the sheet is told to hold back. The camera works through a
 * reducer: the footer can dispatch to it, the scanner hands what it reads to the stored action,
 * and cancelling closes it. A forgotten shift can put a view of its own in place of the day.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useReducer, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useLatestState } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { setCustomNotificationHandler } from '@/session/push'
import { dismissPastClockInReminders } from '@/session/reminders'
import {
  canSeeOwnedAttendance,
  useHasClockInLocationEnabled,
  useHasGeolocationBlockEnabled,
  useHasGeolocationEnabled,
} from '@/data/availability'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { Expandable } from '@/orlim/atoms/Expandable'
import { Loader } from '@/orlim/atoms/Loader'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { useShieldAfter } from '@/orlim/stores/secondTapStore'

import { cameraReducer, closedCamera } from '../actions/cameraReducer'
import { ActionFrom } from '../actions/clockActions'
import { CodeScanner } from '../scanner/CodeScanner'
import { GeolocatedClockInSheet } from '../sheet/GeolocatedClockInSheet'
import { Header } from './Header'
import { MissingClockOutFooter, MissingClockOutWidget } from './MissingClockOut'
import { ShiftsFooter } from './ShiftsFooter'
import { ShiftsList } from './ShiftsList'
import type { ClockInWidgetData } from './useData'
import type { ForgottenShift } from './useForgottenShift'
import type { ProjectsData } from './useProjectsData'
import { useWorkingDay } from './useWorkingDay'

/** Nobody who is at work has to be reminded of going there. */
function useQuietReminders(isClockedIn: boolean, shiftId: number | undefined) {
  // The shift's id is a dependency although the effect doesn't read it: when one shift follows
  // another directly, `isClockedIn` stays true, and the reminders have to be dismissed again for
  // the new one.
  useEffect(() => {
    // Passed on in both states, so the handler also hears when somebody stops working.
    void setCustomNotificationHandler({ clockedIn: isClockedIn })
    if (isClockedIn) void dismissPastClockInReminders()
  }, [isClockedIn, shiftId])
}

type ClockInProps = ClockInWidgetData & {
  projectsData: ProjectsData
  forgotten: ForgottenShift
}

/** The content of the widget: the day so far, and the buttons to go on with it. */
export const ClockIn = observer(function ClockIn({ projectsData, forgotten, ...data }: ClockInProps) {
  const { openShift, onRefresh } = data
  const { t } = useTranslation()
  // The second of two quick presses comes before the first is drawn.
  const [isBusy, setToggling, isToggling] = useLatestState(false)
  const [isDayOpen, setIsDayOpen] = useState(false) // here, as the loader takes the table away for a moment
  const [camera, dispatchCamera] = useReducer(cameraReducer, closedCamera)
  const day = useWorkingDay(data, forgotten.isForgotten)
  useQuietReminders(day.isClockedIn, openShift?.id)
  // "Clock out" comes up where "Clock in" was: the second of two quick taps would undo the first.
  useShieldAfter(isBusy ? 'busy' : `at work: ${openShift?.id}`)

  // These hooks stand here and not in `renderContent`, whose early returns would change the order
  // of the hooks between renders.
  const hasGeoLocationBlock = useHasGeolocationBlockEnabled()
  const hasGeoLocationEnabled = useHasGeolocationEnabled()
  const hasWorkLocation = useHasClockInLocationEnabled()
  // An element made ahead of the choice below, which can put it in two places: alone, or under the
  // day's table. While the loader or the view for a forgotten shift is up it isn't mounted, so
  // what must outlast that is kept in this component.
  const footer = (
    <ShiftsFooter
      openShift={openShift}
      lastWorkingShift={data.lastWorkingShift}
      isPlaceLost={data.held.isLastPlaceLost || data.places.isUnknown}
      scheduleDistribution={data.scheduleDistribution}
      workedDurationToday={day.workedMinutes}
      currentBreakSetting={data.currentBreakSetting}
      hasWorkLocation={hasWorkLocation}
      setToggling={setToggling}
      isToggling={isToggling}
      onSend={data.onSend}
      onRefresh={onRefresh}
      onUnclear={data.onUnclear}
      dispatchCamera={dispatchCamera}
      hasGeoLocationEnabled={hasGeoLocationEnabled}
      hasGeoLocationBlock={hasGeoLocationBlock}
      displayMissingClockOutView={forgotten.isForgotten}
      locations={data.places.locations}
      showClockOutReminder={data.showClockOutReminder}
      projectsData={projectsData}
    />
  )

  // Called as a plain function: as a component it would be a new type at each render, and its
  // content would lose its state each time. The order of the cases matters, as busy wins over
  // everything else.
  const renderContent = () => {
    if (isBusy) {
      return (
        <View style={styles.busy}>
          <Loader />
        </View>
      )
    }
    // Whoever may not see their own attendance still gets the buttons. This comes before the
    // forgotten shift, whose view would show them times of theirs.
    if (!canSeeOwnedAttendance()) return footer
    if (forgotten.isShown && openShift) {
      return (
        <>
          <MissingClockOutWidget openShift={openShift} onCloseWidget={forgotten.dismiss} />
          <MissingClockOutFooter
            openShift={openShift}
            record={data.todayShifts.find(({ id }) => id === openShift.id)}
          />
        </>
      )
    }
    const handleToggleDay = () => {
      setIsDayOpen(!isDayOpen)
      log(logEvents.dashboard.clockInSummary, { from: ActionFrom.timeTrackingWidget })
    }
    // A forgotten shift doesn't count as something to show: with no shifts in the list and
    // yesterday's still open, the message appears. With a shift that runs normally the list is
    // drawn, even if it has no entries yet.
    const isEmpty = day.shifts.length === 0 && (!openShift || forgotten.isForgotten)
    return (
      <Expandable
        initial={isDayOpen}
        withBackgroundColor={false}
        header={expanded => (
          <Header
            duration={day.workedMinutes}
            openShift={day.isClockedIn || day.isOnBreak ? openShift : undefined}
            expanded={expanded}
            showBlinkingDot={openShift !== undefined && !forgotten.isForgotten}
          />
        )}
        footer={() => footer}
        onToogle={handleToggleDay}
      >
        {isEmpty ? (
          <View style={styles.empty}>
            <CenteredMessage content={t('screens.home.clock_in.table.no_shifts')} />
          </View>
        ) : (
          <ShiftsList shifts={day.shifts} exceedsEstimatedThreshold={data.exceedsEstimatedThreshold} />
        )}
      </Expandable>
    )
  }

  // The sheet stands outside `renderContent`, so it stays mounted while buttons and loader change
  // places. The scanner leaves as soon as an action makes the widget busy, even if nobody has
  // closed the camera by then.
  return (
    <>
      <GeolocatedClockInSheet isHeldBack={isBusy} />
      {camera.open && camera.action && !isBusy && (
        <CodeScanner onScanCode={camera.action} onCancel={() => dispatchCamera({ type: 'close' })} />
      )}
      {renderContent()}
    </>
  )
})

const styles = StyleSheet.create({
  busy: { height: 197 },
  empty: { padding: dimensions.s24 },
})
