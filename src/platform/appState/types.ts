export type AppStateName = 'active' | 'inactive' | 'background'

export interface AppState {
  getCurrent(): AppStateName
  /** The result ends the listening. */
  onChange(listener: (state: AppStateName) => void): () => void
}
