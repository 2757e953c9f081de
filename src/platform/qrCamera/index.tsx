/*
 * Loads the camera's code on first render, and shows nothing until it is there.
 */
import { lazy, Suspense } from 'react'

import type { QrCameraComponent, QrCameraProps } from './types'

const CameraPicture = lazy(() => import('./CameraPicture'))

export const QrCamera = ((props: QrCameraProps) => (
  <Suspense>
    <CameraPicture {...props} />
  </Suspense>
)) satisfies QrCameraComponent
