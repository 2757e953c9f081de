/*
 * Follows one comment field through a success whose answer is lost, its late discovery and two
 * further comments, with `said` as the platform's records.
 */
import { resetAllSingletonCollections } from '@/core/state'

import { createNext } from './createNext'
import { LateArrival } from './createOnce'

afterEach(resetAllSingletonCollections)

test('words that have arrived unheard can be said again, once somebody knows of them', async () => {
  const said: string[] = []
  let isLineLost = true
  const say = (words: string) => {
    // Taken anew for each press, so that its search overlooks equal words from before.
    const known = said.length
    return createNext('comment on post 7', words, {
      create: async () => {
        said.push(words)
        if (isLineLost) throw new TypeError('The line is lost')
        return true
      },
      find: async () => {
        if (isLineLost) throw new TypeError('The line is lost')
        return said.slice(known).includes(words) || undefined
      },
    })
  }
  await expect(say('Thanks')).rejects.toThrow('The line is lost')
  isLineLost = false
  // The search finds the earlier `Thanks`, so nothing is sent; the draft is finished, and the next
  // press starts another.
  await expect(say('Thanks!')).rejects.toBeInstanceOf(LateArrival)
  await say('Thanks!')
  await say('Thanks')
  expect(said).toEqual(['Thanks', 'Thanks!', 'Thanks'])
})
