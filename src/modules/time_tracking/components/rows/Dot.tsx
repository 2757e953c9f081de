import { useIsFocused } from 'expo-router/react-navigation'
import { StyleSheet, View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

/** For the end of a colour such as "#68CC45": the whole number from 0 to 255 that follows it is its alpha. */
export const intToHex = (value: number) => Math.floor(value).toString(16).padStart(2, '0')

const FAINT = 70 / 255
const STRONG = 150 / 255

interface DotProps {
  color: ColorName
  blinking?: boolean
}

/** Says that something is going on, with a halo that breathes while it lasts and somebody can see it. */
export function Dot({ color, blinking = false }: DotProps) {
  const isSeen = useIsFocused()
  return (
    <View style={styles.halo}>
      <Pulse
        from={FAINT}
        to={STRONG}
        isStill={!blinking || !isSeen}
        style={[styles.glow, { backgroundColor: colors[color] }]}
      />
      <View style={[styles.disc, { backgroundColor: colors[color] }]} />
    </View>
  )
}

/** The still one, on a label that has a colour of its own. */
export const TagDot = ({ color }: { color: ColorName }) => (
  <View style={[styles.halo, { backgroundColor: colors.white }]}>
    <View style={[styles.disc, { backgroundColor: colors[color] }]} />
  </View>
)

const styles = StyleSheet.create({
  halo: {
    width: dimensions.s16,
    height: dimensions.s16,
    padding: dimensions.s4,
    borderRadius: borderRadius.abs999,
  },
  glow: { position: 'absolute', inset: 0, borderRadius: borderRadius.abs999 },
  disc: { width: dimensions.s8, height: dimensions.s8, borderRadius: borderRadius.abs999 },
})
