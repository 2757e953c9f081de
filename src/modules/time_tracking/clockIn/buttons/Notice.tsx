/*
 * Draws the yellow warning box that the clock-in buttons share: an icon beside a title and a
 * description, with optional children below them. Its tints are one theme colour at different
 * opacities.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { intToHex } from '../../components/rows'

interface NoticeProps {
  title: string
  description: string
}

/**
 * Appends the opacity as hex digits, so the colour must be #RRGGBB without an alpha of its own. An
 * opacity of 0.5 becomes 128, and 0.2 becomes 51.
 */
const withOpacity = (color: string, opacity: number) => color + intToHex(Math.round(opacity * 255))

export const NOTICE_BAR_COLOR = withOpacity(colors.yellow500, 0.5)

/** Something that the person should know before they press on. What follows the texts fills the lower edge. */
export const Notice = ({ title, description, children }: PropsWithChildren<NoticeProps>) => (
  <View style={styles.notice}>
    <View style={styles.content}>
      <TokenIcon name="warning" size="s24" color="yellow500" />
      <View style={styles.texts}>
        <TextComponent fontSize="16" fontWeight="medium">
          {title}
        </TextComponent>
        <TextComponent fontSize="14" color="grey800">
          {description}
        </TextComponent>
      </View>
    </View>
    {children}
  </View>
)

/**
 * The hidden overflow clips a bar at the lower edge to the rounded corners.
 */
const styles = StyleSheet.create({
  notice: {
    overflow: 'hidden',
    borderRadius: borderRadius.abs012,
    backgroundColor: withOpacity(colors.yellow500, 0.2),
  },
  content: { flexDirection: 'row', gap: dimensions.s12, padding: dimensions.s16 },
  texts: { flex: 1, gap: dimensions.s4 },
})
