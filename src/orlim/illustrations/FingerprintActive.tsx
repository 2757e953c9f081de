/*
 * Shows the fingerprint on the filled disc, with the tick.
 */
import { BiometricDrawing } from './BiometricDrawing'
import { fingerprintPath } from './fingerprintPath'

export const FingerprintActive = () => <BiometricDrawing state="active" path={fingerprintPath} />
