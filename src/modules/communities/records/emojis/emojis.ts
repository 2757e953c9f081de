/*
 * Builds the emoji entries from the JSON table once, when the module loads, as lists by category
 * and as one map by identifier. Lookups and drawing then work on these ready entries.
 */
import { unicodeToString } from '@/core/text'

import table from './table.json'

export type EmojiCategory = keyof typeof table

export interface EmojiEntry {
  /** What the platform stores. */
  identifier: string
  category: EmojiCategory
  sort_order: number
  /** Code points in hexadecimal, joined by "-". */
  unicode: string
}

/**
 * The position of a line in the table becomes its sort_order, counted from 0 in each category, so
 * moving lines changes the order.
 */
const toEntries = (category: EmojiCategory) =>
  table[category].map((line, sort_order): EmojiEntry => {
    // One space parts identifier and code points; a missing part becomes empty text.
    const [identifier = '', unicode = ''] = line.split(' ')
    return { identifier, category, sort_order, unicode }
  })

/** The emojis of a category, in their order. */
export const EMOJIS_BY_CATEGORY: Record<EmojiCategory, EmojiEntry[]> = {
  smileysAndPeople: toEntries('smileysAndPeople'),
  animalsAndNature: toEntries('animalsAndNature'),
  foodAndDrink: toEntries('foodAndDrink'),
  activities: toEntries('activities'),
  travelAndPlaces: toEntries('travelAndPlaces'),
  objects: toEntries('objects'),
  symbols: toEntries('symbols'),
  flags: toEntries('flags'),
}

/**
 * An identifier that occurs twice leads to its last entry.
 */
const emojis = new Map(
  Object.values(EMOJIS_BY_CATEGORY)
    .flat()
    .map(emoji => [emoji.identifier, emoji]),
)

export const getEmoji = (identifier: string) => emojis.get(identifier)

export const drawEmoji = ({ unicode }: Pick<EmojiEntry, 'unicode'>) => unicodeToString(unicode.split('-'))
