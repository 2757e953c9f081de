import { observer } from 'mobx-react-lite'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { getBiometricIllustration } from './biometryDrawings'

/** What the device recognises the person by; it changes as soon as signing in with it is switched on. */
export const BiometricIllustration = observer(function BiometricIllustration({
  announcement = false,
}: {
  announcement?: boolean
}) {
  const { biometryType, biometricAuthActivated } = biometricAuthStore()
  const Drawing = getBiometricIllustration(biometryType, biometricAuthActivated, announcement)
  return Drawing && <Drawing />
})
