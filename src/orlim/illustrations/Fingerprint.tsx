/*
 * Shows the fingerprint in the idle colours, without the tick.
 */
import { BiometricDrawing } from './BiometricDrawing'
import { fingerprintPath } from './fingerprintPath'

export const Fingerprint = () => <BiometricDrawing state="idle" path={fingerprintPath} />
