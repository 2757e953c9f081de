/** The answer about the precise position. "blocked" is a refusal for good: the app can't ask again. */
export type LocationPermission = 'granted' | 'denied' | 'blocked'

export interface Position {
  coords: {
    latitude: number
    longitude: number
    /** In metres, where the device knows it. */
    accuracy: number | null
    altitude: number | null
    altitudeAccuracy: number | null
    heading: number | null
    speed: number | null
  }
  /** In milliseconds since the epoch. */
  timestamp: number
}

export interface WatchOptions {
  /** From 1, the nearest kilometres, to 6, as exact as can be. */
  accuracy: number
  /** How many metres lie between two positions at least. */
  distanceInterval: number
}

export interface Location {
  getPermission(): Promise<LocationPermission>
  requestPermission(): Promise<LocationPermission>
  /** Resolves once the watch runs, with what ends it. */
  watch(options: WatchOptions, onPosition: (position: Position) => void): Promise<() => void>
  /** The position that the device remembers, without asking anybody; null when there is none. */
  getLastKnown(): Promise<Position | null>
  areServicesEnabled(): Promise<boolean>
  /** Has the device ask the person to switch the location services on; rejects when they don't. */
  enableServices(): Promise<void>
  /** Whether another app makes the position up; rejects as long as the position is not allowed. */
  isSimulated(): Promise<boolean>
}
