/*
 * Draws the first three avatars as tilted tiles that overlap. Their number picks a `Fan`, which
 * holds the size, the corners and one place for each tile, and `toStyle` turns a place into an
 * absolute position.
 */
import { View, type ViewStyle } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'

import { Avatar, type AvatarSize } from './Avatar'

export interface GroupedAvatar {
  fullName: string
  url?: string | null
}

interface TilePlace {
  rotation?: number
  x?: number
  y?: number
  /**
   * Becomes the `zIndex`; where it is left out, a later tile lies over an earlier one.
   */
  level?: number
}

interface Fan {
  size: AvatarSize
  /**
   * Rounds the wrapping tile, which clips an avatar drawn with square corners.
   */
  radius: number
  places: TilePlace[]
}

const one: Fan = { size: 's64', radius: 20, places: [{}] }
const two: Fan = {
  size: 's55',
  radius: 16,
  places: [
    { rotation: -10, x: -20, y: 6 },
    { rotation: 10, x: 20, y: 6 },
  ],
}
/** The first stands upright in front, the second leans out behind it, the third between them. */
const three: Fan = {
  size: 's43',
  radius: 14,
  places: [
    { level: 3 },
    { rotation: -15, x: -24, y: 12, level: 1 },
    { rotation: 15, x: 24, y: 12, level: 2 },
  ],
}

/**
 * The shift comes after the rotation and so runs along the tilted axes: -10° with x -20 and y 6
 * moves the tile by about -18.7 and 9.4 on the screen.
 */
const toStyle = ({ rotation = 0, x = 0, y = 0, level }: TilePlace): ViewStyle => ({
  position: 'absolute',
  top: 0,
  zIndex: level,
  transform: [{ rotate: `${rotation}deg` }, { translateX: x }, { translateY: y }],
})

/** Up to three people as a fan. */
export function AvatarGroup({ avatars }: { avatars: GroupedAvatar[] }) {
  const shown = avatars.slice(0, 3)
  // Five people are cut to three and take index 2. An empty list gives index -1 and falls back to
  // `one`, but no tile is drawn.
  const { size, radius, places } = [one, two, three][shown.length - 1] ?? one
  return (
    <View style={{ alignItems: 'center', height: 64 }}>
      {shown.map(({ fullName, url }, order) => (
        <View
          key={order}
          style={[{ overflow: 'hidden', borderRadius: radius }, toStyle(places[order] ?? {})]}
        >
          <Avatar withBorderRadius={false} size={size} label={fullName} avatarUri={url} />
          <View
            pointerEvents="none"
            style={{
              position: 'absolute',
              inset: 0,
              borderWidth: 2,
              borderColor: baseColors.darker040,
              borderRadius: radius,
            }}
          />
        </View>
      ))}
    </View>
  )
}
