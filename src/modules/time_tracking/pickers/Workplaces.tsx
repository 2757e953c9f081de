/*
 * Loads the workplaces for one day and hands the chosen one back, to the shift form or to the home
 * screen, depending on the route it was opened under. While loading, the screen shows that; a
 * failed load offers a retry. A load that succeeds but finds no places closes the picker by
 * itself, with an error toast.
 */
import { useRoute } from 'expo-router/react-navigation'
import { DateTime } from 'luxon'
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { WorkLocationTypes } from '@/data/stores/attendance'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Picker } from '@/orlim/organisms/Picker'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useEmployeeLocations } from '../records/useEmployeeLocations'

/** Which of the company's places the work is done at. */
export default function Workplaces() {
  const { t } = useTranslation()
  const showToast = useToast()
  const handBack = useHandBack()
  const params = useScreenParams(
    ROUTES.clockInBaseScreenFormWorkplaces,
    ROUTES.clockInShiftViewFormWorkplaces,
  )
  const isForShift = useRoute().name === ROUTES.clockInShiftViewFormWorkplaces

  // The next clock-in is today's, although the home screen may have been opened yesterday.
  const { periodYear: year, periodMonth: month, shiftsDay } = params
  // Year 2024, month 3 and day 12 give 12 March 2024, and its start and end bound the query. A
  // shift without a year falls back to today.
  const day = isForShift && year ? DateTime.fromObject({ year, month, day: shiftsDay }) : DateTime.now()
  const { locations, loading, hasFailed, retry, defaultLocation } = useEmployeeLocations({
    scheduleStartAt: day.startOf('day'),
    scheduleEndAt: day.endOf('day'),
  })

  const answer = (workplace: string | undefined) => {
    // The type goes along with the place, because the picker before this one leaves it unanswered
    // when it leads here for the office.
    const choice = { workplace, workLocationType: WorkLocationTypes.OFFICE }
    if (isForShift) handBack(ROUTES.clockInShiftView, choice)
    else handBack(ROUTES.home, choice)
  }

  // An empty list alone is not enough: it must not count while the answer is pending or after a
  // failure, which has its own view.
  const hasNothing = !loading && !hasFailed && locations.length === 0
  // As an effect event it uses the current parameters and texts without being a dependency of the
  // effect below. The office is still handed back, only without a workplace.
  const giveUp = useEffectEvent(() => {
    showToast(t('screens.home.clock_in.work_location.workplaces.error'), 'error')
    answer(undefined)
  })
  // Runs when the flag changes, so further renders with an empty list don't repeat the toast or
  // the way back.
  useEffect(() => {
    if (hasNothing) giveUp()
  }, [hasNothing])

  return (
    <ScreenProvider title={t('screens.home.clock_in.work_location.workplaces.title')}>
      <Screen withScroll={false} loading={loading}>
        {hasFailed ? (
          <LoadFailure onRetry={() => void retry()} />
        ) : (
          <Picker
            hasSearch={false}
            items={locations.map(({ id, name }) => ({ label: name, value: String(id) }))}
            selectedValues={[String(params.selectedWorkplace ?? defaultLocation?.id)]}
            onValueChange={workplace => answer(workplace ?? undefined)}
          />
        )}
      </Screen>
    </ScreenProvider>
  )
}
