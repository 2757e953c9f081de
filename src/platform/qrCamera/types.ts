import type { ComponentType } from 'react'

export interface QrCameraProps {
  /** Told of a code again and again, for as long as it is in view. */
  onRead: (text: string) => void
}

/** What the camera sees, filling its place. It needs the permission, and lets the camera go when it is taken away. */
export type QrCameraComponent = ComponentType<QrCameraProps>
