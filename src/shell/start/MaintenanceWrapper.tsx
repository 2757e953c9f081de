import { type PropsWithChildren, useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { linking } from '@/platform/linking'

import { animatedSplashStore } from '../root/animatedSplashStore'
import { ErrorScreenLayout } from '../root/ErrorScreenLayout'
import { checkHealthApi, useHealthCheckStatus } from './useHealthCheckStatus'

/** Takes the screens away while the platform is down. They start anew afterwards. */
export function MaintenanceWrapper({ children }: PropsWithChildren) {
  return useHealthCheckStatus(checkHealthApi) ? <ErrorMaintenanceScreen /> : children
}

function ErrorMaintenanceScreen() {
  const { t } = useTranslation()
  useEffect(() => {
    const { setHasNotice } = animatedSplashStore()
    setHasNotice(true) // the start that the splash waits for is gone with its screen
    return () => setHasNotice(false)
  }, [])
  const statusPage = t('screens.error.maintenance.satutus_page_url')
  return (
    <ErrorScreenLayout
      showDetails={false}
      title={t('screens.error.maintenance.title')}
      description={t('screens.error.maintenance.description')}
      helperText={t('screens.error.maintenance.status_page')}
      actionLabel={statusPage.replace(/^https:\/\//, '')}
      primaryAction={() => void linking.open(statusPage)}
    />
  )
}
