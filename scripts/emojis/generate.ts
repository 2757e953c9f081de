/** Writes the emojis that posts are answered with: `npx tsx scripts/emojis/generate.ts`. With --check it only says whether they are stale. */
import { join } from 'node:path'
import emojis from 'emojibase-data/en/data.json'
import shortNames from 'emojibase-data/en/shortcodes/emojibase.json'
import { keepUpToDate } from '../lib/generated'

const target = join(__dirname, '../../src/modules/communities/records/emojis/table.json')

/** The package's groups, by the category that they belong to here. Parts of emojis, such as skin tones, belong to none. */
const GROUPS = {
  smileysAndPeople: [0, 1],
  animalsAndNature: [3],
  foodAndDrink: [4],
  activities: [6],
  travelAndPlaces: [5],
  objects: [7],
  symbols: [8],
  flags: [9],
}

/** The first of an emoji's names is the one that the platform keeps. */
const nameOf = (hexcode: string) => [(shortNames as Record<string, string | string[]>)[hexcode]].flat()[0]

/** From the emoji itself: the package's own code lacks the mark that makes a heart red instead of black. */
const codePointsOf = (emoji: string) =>
  [...emoji].map(character => character.codePointAt(0)?.toString(16).toUpperCase()).join('-')

const categories = Object.entries(GROUPS).map(([category, groups]) => [
  category,
  emojis
    .filter(({ group }) => group !== undefined && groups.includes(group))
    .sort((a, b) => (a.order ?? 0) - (b.order ?? 0))
    .map(({ hexcode, emoji }) => `${nameOf(hexcode)} ${codePointsOf(emoji)}`),
])
const wanted = `${JSON.stringify(Object.fromEntries(categories), null, 2)}\n`

keepUpToDate(target, wanted, 'npx tsx scripts/emojis/generate.ts')
