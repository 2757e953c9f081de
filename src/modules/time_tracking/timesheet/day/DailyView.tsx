/*
 * Shows one day of the timesheet with a button for adding an entry. Everything comes from
 * useDailyViewData; this component chooses between skeleton, load failure and body, and hands the
 * same data on to DayBody. Where asksFirst is set, the button has another text and opens the form
 * as a request for a new shift.
 */
import { observer } from 'mobx-react-lite'

import { monthBesideDay } from '@/core/dates'
import { useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { capitalizeWords } from '@/core/text'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { REQUEST_TYPE } from '../../records/editRequests'
import { TimesheetSkeleton } from '../TimesheetSkeleton'
import { DayBody } from './DayBody'
import { useDailyViewData } from './useDailyViewData'

/** A quick refresh changes what is on the screen; only a longer one covers it, so that nobody reads old figures. */
const SHORT_WAIT = 300

/** One day of the timesheet. */
const DailyView = observer(function DailyView() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const data = useDailyViewData()
  const { params, day, asksFirst, isUnreadable } = data
  const isWaiting = useDebounce({ value: data.isLoading, delay: SHORT_WAIT, notDelayIf: false })
  // While there is no period the day counts as not reviewed, since !undefined is true, and
  // canEditShifts alone decides.
  const isOpenForChanges = params.canEditShifts && !data.period?.isDayReviewed(day)

  // The parameters are spread first, so that the two fields after them win. On a day without
  // shifts, at(-1) gives undefined.
  const handleAdd = () =>
    navigation.navigate(ROUTES.clockInShiftView, {
      ...params,
      editRequestType: asksFirst ? REQUEST_TYPE.createShift : undefined,
      previousShift: data.dayShifts.at(-1),
    })

  // A day that could not be read has no rows either, so isUnreadable is ruled out before the day
  // is called blank. It also takes the button away.
  return (
    <ScreenProvider
      title={capitalizeWords(`${day.toFormat('dd')} ${monthBesideDay(day)}`)}
      showCTA={isOpenForChanges && !isUnreadable}
      ctaIcon="plus"
      ctaTitle={t(asksFirst ? 'screens.clock_in.request_new_shift' : 'screens.clock_in.daily_view.cta_title')}
      onPressCTA={handleAdd}
      blankSlate={{
        isBlank: data.rows.length === 0 && !isUnreadable,
        icon: 'time-planning',
        title: t('screens.clock_in.daily_view.blank_slate.title'),
        description: t('screens.clock_in.daily_view.blank_slate.description'),
      }}
    >
      <Screen loading={isWaiting} skeleton={<TimesheetSkeleton rows={3} />}>
        {isUnreadable ? <LoadFailure icon="time-planning" onRetry={data.retry} /> : <DayBody data={data} />}
      </Screen>
    </ScreenProvider>
  )
})

/**
 * The screen table passes on the import of this module without naming an export, hence the default
 * one.
 */
export default DailyView
