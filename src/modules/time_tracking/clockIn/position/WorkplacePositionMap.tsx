/*
 * Turns the positions of a person and a workplace into what MapFrame draws. The points decide
 * which part of the world shows, and the padding keeps them off the edges. With lockLocation the
 * person, the area and the workplace's label are drawn here as circles and a label; without it the
 * map shows the person itself and gets neither, though it still fits both points.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import type { MapCircle, MapPoint } from '@/platform/map'

import { MapFrame, useMapSize } from './MapFrame'

/**
 * The padding wanted on maps that are high enough. At a height of 400 the share would allow 140,
 * so 100 is used; at 200 it allows 70, and 70 is used.
 */
const ROOM_AT_THE_EDGES = 100
/** Phones refuse to draw a map that has no room left between its edges; those of low screens are less than 200 high. */
const LARGEST_SHARE = 0.35
/**
 * Lifts the person's circles over the workplace's area, which sets no zIndex and may cover the
 * same ground.
 */
const ABOVE_ALL_ELSE = 10_000

/** Where the person is: a dot, and around it as far as the position may be wrong. */
const employeeMarker = (center: MapPoint, accuracy: number): MapCircle[] => [
  {
    center,
    radius: accuracy,
    fillColor: 'rgba(150, 178, 255, 0.5)',
    strokeColor: '#96B2FF',
    strokeWidth: 2,
    zIndex: ABOVE_ALL_ELSE,
  },
  {
    center,
    radius: 15,
    fillColor: 'white',
    strokeColor: '#CCE6FF',
    strokeWidth: 2,
    zIndex: ABOVE_ALL_ELSE,
  },
  {
    center,
    radius: 10,
    fillColor: '#47A7FF',
    strokeColor: 'transparent',
    strokeWidth: 0.1,
    zIndex: ABOVE_ALL_ELSE,
  },
]

/**
 * The radius is in metres of ground, so the circle is the area in which somebody counts as being
 * at the workplace.
 */
const workplaceArea = (center: MapPoint, radius: number): MapCircle => ({
  center,
  radius,
  fillColor: 'rgba(150, 178, 255, 0.35)',
  strokeColor: '#96B2FF',
  strokeWidth: 2,
})

/**
 * A white label standing on a thin line, centred above it. An empty name leaves just the icon, and
 * a long one is cut to a single line.
 */
const WorkplaceMarker = ({ name }: { name: string }) => (
  <View style={styles.marker}>
    <View style={styles.label}>
      <TokenIcon name="office" size="s32" color="black" />
      {!!name && (
        <TextComponent fontSize="14" color="grey800" numberOfLines={1} style={styles.name}>
          {name}
        </TextComponent>
      )}
    </View>
    <View style={styles.pointer} />
  </View>
)

interface WorkplacePositionMapProps {
  employeeCoordsWithAccuracy: MapPoint & { accuracy: number }
  workplaceCoordsWithAccuracy?: MapPoint & { radius: number }
  workplaceName?: string
  lockLocation?: boolean
}

/** Shows how the person stands to the workplace and its area. */
export function WorkplacePositionMap({
  employeeCoordsWithAccuracy: { accuracy, ...employee },
  workplaceCoordsWithAccuracy,
  workplaceName = '',
  lockLocation = false,
}: WorkplacePositionMapProps) {
  // Splits off the radius so that the rest is a plain point, or an empty object when there is no
  // workplace.
  const { radius = 0, ...workplace } = workplaceCoordsWithAccuracy ?? {}
  // A zero in either coordinate counts as a place that isn't set. The map then shows the person
  // alone, without area or label.
  const hasPlace = 'latitude' in workplace && workplace.latitude !== 0 && workplace.longitude !== 0
  const points = hasPlace ? [employee, workplace] : [employee]
  const { height } = useMapSize()
  const padding = Math.min(ROOM_AT_THE_EDGES, Math.round(height * LARGEST_SHARE))
  const area = hasPlace ? [workplaceArea(workplace, radius)] : []
  return (
    <MapFrame
      content={{ points, padding }}
      showsPerson={!lockLocation}
      circles={lockLocation ? [...area, ...employeeMarker(employee, accuracy)] : undefined}
      labels={
        lockLocation && hasPlace
          ? [{ at: workplace, content: <WorkplaceMarker name={workplaceName} /> }]
          : undefined
      }
    />
  )
}

/**
 * The name may shrink within the label's largest width, which keeps the icon whole beside a long
 * name.
 */
const styles = StyleSheet.create({
  marker: { alignItems: 'center' },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s4,
    maxWidth: 200,
    paddingHorizontal: dimensions.s8,
    paddingVertical: dimensions.s4,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.white,
  },
  name: { flexShrink: 1 },
  pointer: { width: 2, height: dimensions.s12, backgroundColor: colors.grey1000 },
})
