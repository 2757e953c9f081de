import { observer } from 'mobx-react-lite'

import { joinQuestions, useFirstLoad } from '@/core/hooks'
import { useHeadstart } from '@/modules/widgets'
import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { useLatestCallback } from '@/platform/useEffectEvent'

import { ClockInProvider, OvertimeRequestProvider } from '../../records/timesheet'
import { ClockIn } from './ClockIn'
import { UpToDate } from './UpToDate'
import { useData } from './useData'
import { useForgottenShift } from './useForgottenShift'
import { useProjectsData } from './useProjectsData'

const HEIGHT_WHILE_WAITING = 172

const ClockInWidget = observer(function ClockInWidget() {
  const data = useData()
  const projectsData = useProjectsData()
  const forgotten = useForgottenShift(data)
  useHeadstart()

  const { held, places } = data
  const lost = joinQuestions([{ hasFailed: held.isIncomplete, retry: held.refresh }, places, projectsData])
  const retry = useLatestCallback(lost.retry)
  const isAsking = data.isFetching || projectsData.loading || places.loading
  // Once it is there, the content stays: an action may be on its way, or a sheet may be open.
  const isLoading = useFirstLoad(isAsking)
  return (
    <>
      <UpToDate data={held} isLost={lost.hasFailed} retry={retry} isAsking={isAsking} />
      {isLoading ? (
        <Skeleton shape="rect" height={HEIGHT_WHILE_WAITING} />
      ) : (
        <WidgetCard>
          <ClockIn {...data} projectsData={projectsData} forgotten={forgotten} />
        </WidgetCard>
      )}
    </>
  )
})

/** The widget with shifts and overtime of its own: what it loads changes no open timesheet. */
const FinalClockInComponent = () => (
  <OvertimeRequestProvider>
    <ClockInProvider>
      <ClockInWidget />
    </ClockInProvider>
  </OvertimeRequestProvider>
)

export default FinalClockInComponent
