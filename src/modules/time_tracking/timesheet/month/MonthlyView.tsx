/*
 * Puts the monthly timesheet on the screen: useMonthlyViewData reads the chosen month, and
 * useCanAutofill decides whether a second action is offered. The frame takes what it needs from
 * the first hook, and the rest goes on to MonthlyViewContent.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { AutofillModal, useCanAutofill } from '../autofill'
import { TimesheetSkeleton } from '../TimesheetSkeleton'
import { MonthlyViewContent } from './MonthlyViewContent'
import { useMonthlyViewData } from './useMonthlyViewData'

/** The signed-in employee's timesheet, a month at a time. */
const MonthlyView = observer(function MonthlyView() {
  const { t } = useTranslation()
  // What is named here no longer reaches the content. The period and the settings have to stay in
  // the rest, as both the content and the autofill read them from there.
  const {
    fromMonth,
    activeMonth,
    setActiveMonth,
    isUnreadable,
    questions,
    isFetching,
    isRefreshing,
    onRefresh,
    today,
    ...month
  } = useMonthlyViewData()
  // The modal is mounted only while this is true, so it starts afresh each time; it gets the
  // setter to close itself.
  const [isModalOpen, setIsModalOpen] = useState(false)
  // What comes beside canAutofill joins the month's own questions in MissingParts.
  const { canAutofill, ...autofill } = useCanAutofill(month.period, month.employeesSettings)
  // Trying again after a failure is a refresh too. It counts as loading then, so that the skeleton
  // takes the place of the failure, whereas a month that could be read stays in sight while it is
  // refreshed.
  return (
    <ScreenProvider
      title={t('screens.clockin.title')}
      selectableMonth
      fromMonth={fromMonth}
      activeMonth={activeMonth}
      onActiveMonthChange={setActiveMonth}
      secondaryShowCTA={canAutofill}
      secondaryCtaTitle={t('screens.clock_in.autofill.action')}
      secondaryCtaIcon="ai"
      secondaryOnPressCTA={() => setIsModalOpen(true)}
    >
      <Screen
        loading={isFetching || (isUnreadable && isRefreshing)}
        skeleton={<TimesheetSkeleton rows={10} />}
        isRefreshing={isRefreshing}
        onRefresh={onRefresh}
      >
        {/* The key draws the list anew after midnight, when it has one day more. */}
        {isUnreadable ? (
          <LoadFailure icon="time-planning" onRetry={onRefresh} />
        ) : (
          <>
            <MissingParts questions={[...questions, autofill]} />
            <MonthlyViewContent key={today} {...month} />
          </>
        )}
      </Screen>
      {isModalOpen && <AutofillModal period={month.period} setOpenModal={setIsModalOpen} />}
    </ScreenProvider>
  )
})

export default MonthlyView
