/*
 * Shows the face in greys, without the tick badge.
 */
import { BiometricDrawing } from './BiometricDrawing'
import { facePath } from './facePath'

export const FacialNeutral = () => <BiometricDrawing state="neutral" path={facePath} />
