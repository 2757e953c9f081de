/*
 * Draws a still native map with circles and labels on it. A region is handed over as the first
 * view, and the effect slides to it whenever one of its numbers changes. Points are fitted once
 * instead, when the map says that it is ready. Both ways reach the map through the same ref.
 */
import { useEffect, useRef } from 'react'
import MapView, { Circle, Marker } from 'react-native-maps'

import type { MapProps } from './types'

const SLIDES_FOR = 1000

/** Closer than this, streets say nothing any more. */
const MAX_ZOOM = 16

export default function GoogleMap({ circles = [], labels = [], showsPerson = false, ...props }: MapProps) {
  const map = useRef<MapView>(null)
  const region = 'region' in props ? props.region : undefined
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region ?? {}
  // Depends on the four numbers and not on the region object, so a parent that renders an equal
  // region anew starts no slide.
  useEffect(() => {
    if (latitude === undefined || longitude === undefined) return
    if (latitudeDelta === undefined || longitudeDelta === undefined) return
    map.current?.animateToRegion({ latitude, longitude, latitudeDelta, longitudeDelta }, SLIDES_FOR)
  }, [latitude, longitude, latitudeDelta, longitudeDelta])

  // Runs from `onMapReady` alone: points that change later don't move the map.
  const takeInPoints = () => {
    if (!('points' in props)) return
    const { points, padding } = props
    const edgePadding = { top: padding, right: padding, bottom: padding, left: padding }
    map.current?.fitToCoordinates([...points], { animated: false, edgePadding })
  }

  return (
    <MapView
      ref={map}
      style={props.style}
      initialRegion={region}
      maxZoomLevel={region ? undefined : MAX_ZOOM}
      loadingEnabled
      zoomEnabled={false}
      scrollEnabled={false}
      pitchEnabled={false}
      rotateEnabled={false}
      toolbarEnabled={false}
      showsUserLocation={showsPerson}
      followsUserLocation={showsPerson}
      onMapReady={() => {
        // Fitted first and without animation, so that `onReady` is told after the points were
        // asked into view.
        takeInPoints()
        props.onReady?.()
      }}
    >
      {circles.map((circle, index) => (
        <Circle key={index} {...circle} />
      ))}
      {labels.map(({ at, content }, index) => (
        <Marker key={index} coordinate={at} anchor={STANDS_ON_ITS_POINT}>
          {content}
        </Marker>
      ))}
    </MapView>
  )
}

/**
 * The middle of the lower edge: x and y run from 0 to 1, from the upper left.
 */
const STANDS_ON_ITS_POINT = { x: 0.5, y: 1 }
