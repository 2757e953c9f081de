export type OrientationName = 'portrait' | 'landscape'

export interface Orientation {
  getCurrent(): Promise<OrientationName>
  /** The result ends the listening. */
  onChange(listener: (orientation: OrientationName) => void): () => void
  lockToPortrait(): Promise<void>
  unlock(): Promise<void>
}
