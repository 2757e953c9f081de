import type { ComponentType, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface MapPoint {
  latitude: number
  longitude: number
}

export interface MapRegion extends MapPoint {
  latitudeDelta: number
  longitudeDelta: number
}

export interface MapCircle {
  center: MapPoint
  /** In metres. */
  radius: number
  fillColor: string
  strokeColor: string
  strokeWidth: number
  /** The higher ones lie on top. */
  zIndex?: number
}

export interface MapLabel {
  at: MapPoint
  /** Its lower edge stands on the point. */
  content: ReactNode
}

interface Common {
  style: StyleProp<ViewStyle>
  circles?: readonly MapCircle[]
  labels?: readonly MapLabel[]
  /** The device's own dot for the person, which the map then follows. */
  showsPerson?: boolean
  /** The map has been drawn for the first time. */
  onReady?: () => void
}

/** A map shows a region, and slides to a new one; or it takes in the given points. */
export type MapProps = Common & ({ region: MapRegion } | { points: readonly MapPoint[]; padding: number })

/** A picture of a place: nobody can move it. */
export type MapComponent = ComponentType<MapProps>
