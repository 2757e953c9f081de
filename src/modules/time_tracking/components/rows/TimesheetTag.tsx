import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { TagDot } from './Dot'

export const TAG_HEIGHT = dimensions.s32
export const TAG_WIDTH = dimensions.s80 + dimensions.s32

interface TimesheetTagProps {
  /** The background. */
  color: ColorName
  /** Draws a dot of this colour before the text. */
  colorDot?: ColorName
  children: string
}

/** The status of a shift or of a request. Only a long word makes one wider, so that a list of them stays in line. */
export const TimesheetTag = ({ color, colorDot, children }: TimesheetTagProps) => (
  <View style={[styles.tag, { backgroundColor: colors[color] }]}>
    {colorDot && <TagDot color={colorDot} />}
    <TextComponent fontWeight="medium" numberOfLines={1} maxFontSizeMultiplier={1} style={styles.text}>
      {children}
    </TextComponent>
  </View>
)

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s8,
    minWidth: TAG_WIDTH,
    height: TAG_HEIGHT,
    paddingHorizontal: dimensions.s8,
    borderRadius: borderRadius.abs012,
  },
  text: { flexShrink: 1 },
})
