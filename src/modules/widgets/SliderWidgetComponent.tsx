import type { DateTime } from 'luxon'
import { StyleSheet, View } from 'react-native'

import { longestWord } from '@/core/text'
import { AvatarGroup, type GroupedAvatar } from '@/orlim/atoms/AvatarGroup'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

interface IconTop {
  icon: string
  /** The name of a base colour, or a colour. */
  color: string
}

export type SliderWidgetTop = IconTop | { date: DateTime } | { avatars: GroupedAvatar[] }

interface SliderWidgetComponentProps {
  top: SliderWidgetTop
  /** "small" for a number, "large" for something that has a time. */
  size?: 'small' | 'large'
  title: string
  subtitle?: string
}

/** So many letters have room on a small card; longer words are written smaller. */
const LETTERS = 12

/** What every card of a sideways row holds: the widget's frame draws the card itself and answers the press. */
export function SliderWidgetComponent({ top, size = 'large', title, subtitle }: SliderWidgetComponentProps) {
  const isSmall = size === 'small'
  const textAlign = isSmall ? 'center' : 'left'
  return (
    <View style={[styles.body, isSmall && styles.centred]}>
      <Top {...top} />
      <View style={styles.texts}>
        <TextComponent
          fontSize={isSmall ? '20' : '14'}
          fontWeight="semibold"
          textAlign={textAlign}
          numberOfLines={subtitle ? 1 : 2}
        >
          {title}
        </TextComponent>
        {!!subtitle && (
          <TextComponent
            fontSize={isSmall ? '12' : '14'}
            fontWeight={isSmall ? 'semibold' : 'medium'}
            textAlign={textAlign}
            style={isSmall && longestWord(subtitle) > LETTERS && { fontSize: 10 }}
            numberOfLines={2} // one, unless a time would be lost: "Se termine à 06:00"
          >
            {subtitle}
          </TextComponent>
        )}
      </View>
    </View>
  )
}

function Top(top: SliderWidgetTop) {
  if ('date' in top) return <DayIcon date={top.date} size="small" />
  if ('avatars' in top) {
    return (
      <View style={styles.avatars}>
        <AvatarGroup avatars={top.avatars} />
      </View>
    )
  }
  return <IconTile {...top} />
}

const colorsByName: Partial<Record<string, string>> = baseColors

const IconTile = ({ icon, color }: IconTop) => (
  <View style={styles.tile}>
    <View style={[styles.tint, { backgroundColor: colorsByName[color] ?? color }]} />
    <VectorIcon icon={icon} color={color} />
  </View>
)

const styles = StyleSheet.create({
  body: {
    flexGrow: 1,
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    gap: spacing.sm,
    minHeight: 148, // with the card's ring, as high as the skeleton that it follows
    padding: spacing.md,
  },
  centred: { alignItems: 'center', paddingHorizontal: spacing.xs },
  texts: { alignSelf: 'stretch', gap: spacing['3xs'] },
  tile: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    width: dimens.sm,
    height: dimens.sm,
    borderRadius: cornerRadius.lg,
  },
  tint: { position: 'absolute', inset: 0, opacity: 0.15 },
  avatars: { marginVertical: -spacing.sm, transform: [{ scale: 0.65 }] },
})
