/*
 * Shows one day of the timesheet and leads to the form that adds an entry to it. useDailyViewData
 * brings the whole day in one object, and the parts below get slices of it: the period's sums go
 * to Stats, the errors to ErrorCallout, the rows and requests to DailyViewContent. Nothing is
 * written here. The button only opens the shift view, with this screen's own parameters and the
 * day's last shift, from which the new entry takes its start.
 */
import { observer } from 'mobx-react-lite'

import { getTodayDateTime, monthText } from '@/core/dates'
import { useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES } from '@/core/navigation'
import { capitalizeWords } from '@/core/text'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ErrorTypes } from '../breaks'
import { useShiftManagementFeatureAvailability } from '../context'
import { REQUEST_TYPE } from '../editRequests'
import { useStackNavigation } from '../useStackNavigation'
import { DailyViewContent } from './DailyViewContent'
import { DaySkeleton } from './DaySkeleton'
import { ErrorCallout, filterErrors } from './ErrorCallout'
import { exceedsEstimate } from './exceedsEstimate'
import { Stats } from './Stats'
import { useDailyViewData } from './useDailyViewData'

/** A quick refresh changes what is on the screen; only a longer one covers it, so that nobody reads old figures. */
const SHORT_WAIT = 300

/** One day of the timesheet. */
const DailyView = observer(function DailyView() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const data = useDailyViewData()
  // The same day comes in three forms: day is the date object for titles and review checks, date
  // is the key of the inconsistencies, and shiftsDay is the day's number in its month, which the
  // period's sums take.
  const { params, day, date, period, rows, errors, asksFirst, missingClockOutEnabled } = data
  const { shiftsDay, isTodayShift, canEditShifts } = params
  const isWaiting = useDebounce({ value: data.isLoading, delay: SHORT_WAIT, notDelayIf: false })
  const plansShifts = useShiftManagementFeatureAvailability('shift_management_management')

  // Only the title takes today from the clock. The review check and the sums keep to the day from
  // the data.
  const titleDay = isTodayShift ? getTodayDateTime() : day
  // editRequestType comes after the spread, so a value already in the parameters is replaced, even
  // by undefined. On an empty day at(-1) gives undefined, and the new entry then has no earlier
  // end to begin at.
  const handleAdd = () =>
    navigation.navigate(ROUTES.clockInShiftView, {
      ...params,
      editRequestType: asksFirst ? REQUEST_TYPE.createShift : undefined,
      previousShift: data.dayShifts.at(-1),
    })

  // Until there is a period, its sums count as 0 and the day as not reviewed, so canEditShifts
  // alone decides about the button. Where shift management is available, the balance is 0 whatever
  // the period says.
  return (
    <ScreenProvider
      title={capitalizeWords(`${titleDay.toFormat('dd')} ${monthText(titleDay)}`)}
      showCTA={canEditShifts && !period?.isDayReviewed(day)}
      ctaIcon="plus"
      ctaTitle={t(asksFirst ? 'screens.clock_in.request_new_shift' : 'screens.clock_in.daily_view.cta_title')}
      onPressCTA={handleAdd}
      blankSlate={{
        isBlank: rows.length === 0,
        icon: 'time-planning',
        title: t('screens.clock_in.daily_view.blank_slate.title'),
        description: t('screens.clock_in.daily_view.blank_slate.description'),
      }}
    >
      <Screen loading={isWaiting} skeleton={<DaySkeleton />}>
        <Stats
          workedMinutes={period?.workedMinutesPerDay(shiftsDay) ?? 0}
          balanceMinutes={plansShifts ? 0 : (period?.minutesBalanceFor(shiftsDay) ?? 0)}
          isTodayView={isTodayShift}
        />
        <ErrorCallout
          filteredErrors={filterErrors(errors)}
          inconsistencies={data.inconsistencies.get(date)}
          numberOfBreakMinimumErrors={errors.filter(({ error }) => error === ErrorTypes.BREAK_MINIMUM).length}
        />
        <DailyViewContent
          day={date}
          shifts={rows}
          editRequests={data.editRequests}
          from={ROUTES.clockInDailyView}
          inconsistencies={data.inconsistencies}
          openShiftId={data.openShiftId}
          overtimeRequests={data.overtimeRequests}
          employeeId={data.employeeId}
          missingClockOutEnabled={missingClockOutEnabled}
          workedMinutesNotApproved={period?.workedMinutesNotApprovedPerDay(shiftsDay) ?? 0}
          hasOvertimeAuthorization={data.hasOvertimeAuthorization}
          hasEditTimesheetAuthorization={data.hasEditTimesheetAuthorization}
          exceedsEstimatedThreshold={duration => missingClockOutEnabled && exceedsEstimate(data, duration)}
        />
      </Screen>
    </ScreenProvider>
  )
})

export default DailyView
