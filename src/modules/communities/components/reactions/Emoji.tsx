/*
 * Draws one emoji entry as small text, by way of the shared drawEmoji.
 */
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { drawEmoji, type EmojiEntry } from '../../records/emojis/emojis'

export const Emoji = ({ emoji }: { emoji: EmojiEntry }) => (
  <TextComponent fontSize="14">{drawEmoji(emoji)}</TextComponent>
)
