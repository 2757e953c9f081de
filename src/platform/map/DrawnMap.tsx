/*
 * Draws a map without a map service: a ground with streets, circles in SVG above them, and labels
 * as views on top. The first layout gives the size, from which each render makes the projection
 * that all the parts share. Until then only the ground is there.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Circle, Line, Svg } from 'react-native-svg'

import { useEffectEvent } from '../useEffectEvent'
import { createProjection, type Projection, type Size } from './projection'
import type { MapProps } from './types'

const GROUND = '#E9ECEF'
const STREETS_EVERY = 120

/** Made-up streets, at the same places whatever the map shows: they tell how far things lie apart. */
function Streets({ projection: { centre, toPoint }, size: { width, height } }: DrawingProps) {
  // How many streets to draw on either side of the middle one. At 400 by 800 and one pixel per
  // metre, 1200 / 120 gives 10, so 21 each way; width and height are added up because the streets
  // lean.
  const reach = Math.ceil((width + height) / (STREETS_EVERY * centre.pixelsPerMeter))
  if (reach > 200) return null // too small to be seen
  const numbers = Array.from({ length: 2 * reach + 1 }, (_, index) => index - reach)
  // The street nearest to the centre: 190 metres round to 240, and the others are counted from
  // there.
  const first = (meters: number) => Math.round(meters / STREETS_EVERY) * STREETS_EVERY
  return numbers.map(number => {
    const { x, y } = toPoint({
      east: first(centre.east) + number * STREETS_EVERY,
      north: first(centre.north) + number * STREETS_EVERY,
    })
    const strokeWidth = number % 4 === 0 ? 7 : 4
    const street = { stroke: '#FFFFFF', strokeWidth }
    return [
      <Line key={`x${number}`} x1={x - height / 5} y1={0} x2={x + height / 5} y2={height} {...street} />,
      <Line key={`y${number}`} x1={0} y1={y} x2={width} y2={y - width / 8} {...street} />,
    ]
  })
}

interface DrawingProps {
  projection: Projection
  size: Size
}

/**
 * Later shapes cover earlier ones in SVG, so the highest comes last. Without a `zIndex` a circle
 * lies at 0, and equals keep their order.
 */
const byHeight = (one: { zIndex?: number }, other: { zIndex?: number }) =>
  (one.zIndex ?? 0) - (other.zIndex ?? 0)

function Drawing({ projection, size, circles = [], labels = [] }: DrawingProps & MapProps) {
  return (
    <>
      <Svg width={size.width} height={size.height}>
        <Streets projection={projection} size={size} />
        {[...circles].sort(byHeight).map(({ center, radius, fillColor, strokeColor, strokeWidth }, index) => {
          const { x, y } = projection.place(center)
          return (
            <Circle
              key={index}
              cx={x}
              cy={y}
              r={radius * projection.centre.pixelsPerMeter}
              fill={fillColor}
              stroke={strokeColor}
              strokeWidth={strokeWidth}
            />
          )
        })}
      </Svg>
      {labels.map(({ at, content }, index) => {
        // The label's box is as wide as the map and centred on the point: at x 100 on a map 400
        // wide it runs from -100 to 300. It has no height, and its content hangs from the bottom
        // edge, so it ends just above the point.
        const { x, y } = projection.place(at)
        return (
          <View key={index} style={[styles.label, { left: x - size.width / 2, width: size.width, top: y }]}>
            <View style={styles.aboveItsPoint}>{content}</View>
          </View>
        )
      })}
    </>
  )
}

/** A plain drawing to scale, for where no map service answers. */
export default function DrawnMap(props: MapProps) {
  const [size, setSize] = useState<Size>()
  const isReady = size !== undefined
  const tellReady = useEffectEvent(() => props.onReady?.())
  // Depends on whether there is a size, not on which, so a later change of layout doesn't tell
  // `onReady` again.
  useEffect(() => {
    if (isReady) tellReady()
  }, [isReady])

  return (
    <View
      aria-hidden
      style={[styles.ground, props.style]}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size && <Drawing {...props} size={size} projection={createProjection(props, size)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: GROUND },
  label: { position: 'absolute', height: 0, alignItems: 'center' },
  aboveItsPoint: { position: 'absolute', bottom: 0 },
})
