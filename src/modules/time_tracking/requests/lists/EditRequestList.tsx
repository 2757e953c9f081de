/*
 * Shows the signed-in person's own requests to change the timesheet, or a failure with a retry if
 * they could not be read. One refresh from the hook serves both the screen and the retry; it
 * swallows a failed refetch itself, so neither has to catch anything.
 */
import { useTranslation } from '@/core/i18n'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useRefreshing } from '@/core/hooks'
import { EditRequestListContent } from './EditRequestListContent'
import { useOwnEditRequests } from './useOwnEditRequests'

/** All the changes of the timesheet that somebody has asked for. */
export default function EditRequestList() {
  const { t } = useTranslation()
  const { employeeId, requests, isLoading, isUnreadable, refresh } = useOwnEditRequests()
  const refreshing = useRefreshing(refresh)
  // Only after the hooks, whose order React needs to be the same on each render.
  if (!employeeId) return null
  return (
    <ScreenProvider title={t('screens.clock_in.edit_request.title')}>
      <Screen loading={isLoading && requests.isEmpty} {...refreshing}>
        {isUnreadable ? <LoadFailure onRetry={refresh} /> : <EditRequestListContent requests={requests} />}
      </Screen>
    </ScreenProvider>
  )
}
