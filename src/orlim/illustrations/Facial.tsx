/*
 * Shows the face in the idle colours, without the tick.
 */
import { BiometricDrawing } from './BiometricDrawing'
import { facePath } from './facePath'

export const Facial = () => <BiometricDrawing state="idle" path={facePath} />
