import type { ComponentType } from 'react'

export interface PhotoProps {
  uri: string | undefined
  /** Without one the photo is decoration. */
  label?: string
  borderRadius: number
  onError: () => void
}

/** Fills what it stands in, cut to its shape. For the small pictures that lists hold by the hundred. */
export type PhotoComponent = ComponentType<PhotoProps>
