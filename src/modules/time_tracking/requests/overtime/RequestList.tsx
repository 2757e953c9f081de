/*
 * Shows the overtime requests of the current employee, with a button to add one. A single hook
 * supplies the collection, the loading states and the refresh; if the requests can't be read, a
 * failure takes the place of the list, and its retry uses that same refresh.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useCurrentEmployeeId } from '@/data/context'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useOvertimeRequestsData } from '../../records/timesheet'
import { OvertimeRequestListContent } from '../lists'

/** All the overtime that somebody has asked for. */
const RequestList = observer(function RequestList() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const employeeId = useCurrentEmployeeId()
  // Called before the check for an employee, because hooks may not follow an early return; the
  // hook therefore has to cope with a missing id.
  const { overtimeRequests, isUnreadable, isFetching, isRefreshing, onRefresh } = useOvertimeRequestsData({
    employeeId,
  })
  if (!employeeId) return null
  // The first fetch and a refresh are told apart, so Screen can show them differently. The id goes
  // along to the form, which builds the new request for that employee.
  return (
    <ScreenProvider
      title={t('screens.clock_in.overtime_request.title')}
      ctaTitle={t('screens.clock_in.overtime_request.add_cta_title')}
      onPressCTA={() => navigation.navigate(ROUTES.clockInOvertimeRequestAddRequest, { employeeId })}
    >
      <Screen loading={isFetching} isRefreshing={isRefreshing} onRefresh={onRefresh}>
        {isUnreadable ? (
          <LoadFailure onRetry={onRefresh} />
        ) : (
          <OvertimeRequestListContent requests={overtimeRequests} />
        )}
      </Screen>
    </ScreenProvider>
  )
})

export default RequestList
