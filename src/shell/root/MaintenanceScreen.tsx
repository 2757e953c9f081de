/*
 * Fills ErrorScreenLayout with the maintenance texts and makes its main button a link to the
 * status page, whose address comes from the translations.
 */
import { useTranslation } from '@/core/i18n'
import { linking } from '@/platform/linking'

import { ErrorScreenLayout } from './ErrorScreenLayout'

export function MaintenanceScreen() {
  const { t } = useTranslation()
  // Opened in full; only the button's label drops the leading scheme.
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
