import { observer } from 'mobx-react-lite'

import { log, logEvents } from '@/core/analytics'
import { env } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useProductToolsEnabled } from '@/core/storage'
import { getNativeAppVersion } from '@/core/updates'
import { biometricAuthStore } from '@/modules/auth'
import { useIsPrivileged } from '@/modules/staff_tools'
import { Form } from '@/orlim/organisms/formKit/Form'

/** For people who have signed in with a password here: others have nothing that a finger could stand for. */
export const BiometricLink = observer(function BiometricLink() {
  const { navigate } = useStackNavigation()
  const { biometryText, biometryType } = biometricAuthStore()
  const handlePress = () => {
    log(logEvents.biometricAuth.settingsAccess, { biometric_method: biometryType })
    navigate(ROUTES.biometricAuthSettingsScreen)
  }
  return <Form.Link label={biometryText} onPress={handlePress} />
})

/** Leads to what this build of the app is, and to the tools of those who may look inside. */
export function BuildLinks() {
  const { t } = useTranslation()
  const { navigate } = useStackNavigation()
  const isPrivileged = useIsPrivileged()
  const hasUsedProductTools = useProductToolsEnabled()
  return (
    <Form>
      {(env().debug || hasUsedProductTools) && (
        <Form.Link label="Product tools" onPress={() => navigate(ROUTES.productTools)} />
      )}
      {isPrivileged && <Form.Link label="Admin" onPress={() => navigate(ROUTES.admin)} />}
      <Form.Link
        label={t('screens.settings.version.title')}
        content={getNativeAppVersion()}
        onPress={() => navigate(ROUTES.version)}
      />
    </Form>
  )
}
