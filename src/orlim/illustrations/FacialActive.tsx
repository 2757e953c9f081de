/*
 * Shows the face on the filled disc, with the tick.
 */
import { BiometricDrawing } from './BiometricDrawing'
import { facePath } from './facePath'

export const FacialActive = () => <BiometricDrawing state="active" path={facePath} />
