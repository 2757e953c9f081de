export interface Orientation {
  /** While the app is locked to portrait it counts as that, also where a large screen or half of one is wide. */
  isPortrait(): boolean
  /** The result ends the listening. */
  onChange(listener: () => void): () => void
  lockToPortrait(): Promise<void>
  unlock(): Promise<void>
}
