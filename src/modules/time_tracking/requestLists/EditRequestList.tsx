/*
 * Lists the timesheet changes that the hook returns, on a titled screen with its own refresh. The
 * loading state covers only an empty list, so rows that are already there stay visible while they
 * are asked for again.
 */
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { EditRequestListContent } from './EditRequestListContent'
import { useOwnEditRequests } from './useOwnEditRequests'

/** All the changes of the timesheet that somebody has asked for. */
export default function EditRequestList() {
  const { t } = useTranslation()
  const { employeeId, requests, isLoading, refresh } = useOwnEditRequests()
  const [isRefreshing, setIsRefreshing] = useState(false)
  // Stands below the hooks, because React needs them in the same order on each render.
  if (!employeeId) return null

  const handleRefresh = async () => {
    // Kept apart from isLoading, so that the refresh mark lasts as long as the awaited refresh.
    setIsRefreshing(true)
    await refresh()
    setIsRefreshing(false)
  }
  return (
    <ScreenProvider title={t('screens.clock_in.edit_request.title')}>
      <Screen loading={isLoading && requests.isEmpty} isRefreshing={isRefreshing} onRefresh={handleRefresh}>
        <EditRequestListContent requests={requests} />
      </Screen>
    </ScreenProvider>
  )
}
