/*
 * Draws one emoji with its count as a chip that can be pressed. It holds no state: whether a press
 * adds or takes back is decided in Reactions, which gets the short name back through the callback.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { drawEmoji, getEmoji } from '../../records/emojis/emojis'

interface ReactionProps {
  /** The emoji's short name. One that this app doesn't know yet isn't drawn. */
  identifier: string
  count: number
  containsOwn: boolean
  toggleReaction: (identifier: string) => void
}

export const Reaction = memo(function Reaction({
  identifier,
  count,
  containsOwn,
  toggleReaction,
}: ReactionProps) {
  // Without an entry there is nothing to draw, so the chip is left out, count and all.
  const emoji = getEmoji(identifier)
  if (!emoji) return null
  return (
    <Touchable
      aria-selected={containsOwn}
      hitSlop={TOUCH_ROOM}
      onPress={() => toggleReaction(identifier)}
      style={[styles.chip, containsOwn && styles.own]}
    >
      <TextComponent fontSize="14">{drawEmoji(emoji)}</TextComponent>
      <TextComponent fontWeight="medium" tabular>
        {count}
      </TextComponent>
    </Touchable>
  )
})

/** Chips are lower than a finger is wide. Their neighbours are eight away. */
const TOUCH_ROOM = 4

/**
 * The plain chip has a transparent border so that it keeps its size when it becomes the person's
 * own. If the border came with that style alone, the chip would grow by 1 on the left and 1 on the
 * right, and push its neighbours.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s4,
    height: dimensions.s32,
    paddingHorizontal: dimensions.s12,
    borderRadius: borderRadius.abs08,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.darker040,
  },
  own: { borderColor: colors.viridian800, backgroundColor: colors.viridian200 },
})
