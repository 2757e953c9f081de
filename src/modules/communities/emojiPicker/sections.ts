/*
 * Cuts the emojis of each category into rows of equal length, ready for the section list of the
 * picker. Titles are translation keys, not texts, so the result doesn't depend on the language.
 */
import type { TranslationKey } from '@/core/i18n'

import { type EmojiCategory, type EmojiEntry, EMOJIS_BY_CATEGORY } from '../records/emojis/emojis'

export const EMOJI_COLUMNS = 7

/** In the order in which they stand. */
const CATEGORIES: readonly EmojiCategory[] = [
  'smileysAndPeople',
  'animalsAndNature',
  'foodAndDrink',
  'activities',
  'travelAndPlaces',
  'objects',
  'symbols',
  'flags',
]

interface EmojiSection {
  title: TranslationKey
  data: readonly (readonly EmojiEntry[])[]
}

/**
 * Rounding up keeps the rest: 16 emojis make 3 rows, of 7, 7 and 2. No emojis make no rows.
 */
function toRows(emojis: readonly EmojiEntry[]) {
  const count = Math.ceil(emojis.length / EMOJI_COLUMNS)
  return Array.from({ length: count }, (_, row) =>
    emojis.slice(row * EMOJI_COLUMNS, (row + 1) * EMOJI_COLUMNS),
  )
}

/** Worked out once, when the picker's code arrives. */
export const SECTIONS: readonly EmojiSection[] = CATEGORIES.map(category => ({
  title: `common.emojiCategories.${category}` as const,
  data: toRows(EMOJIS_BY_CATEGORY[category]),
}))
