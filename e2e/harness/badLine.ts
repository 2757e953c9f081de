import type { Page, Route } from 'playwright-core'
import { nameOf, PLATFORM } from './steps'

type Failure = Parameters<Route['fulfill']>[0]

const FAILURES: readonly [Failure, ...Failure[]] = [
  { status: 504, contentType: 'text/html', body: '<h1>Gateway Timeout</h1>' },
  { status: 500, json: {} },
  { status: 200, contentType: 'text/html', body: '<h1>Welcome to the train</h1>' },
]

/** The same "random" numbers each time, from 0 up to 1, so that a failure can be walked again. */
function createDice(seed: number) {
  let state = seed
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}

/**
 * A line that fails at random moments: before the platform has heard anything, or after it has done what it was asked,
 * by a gateway's complaint, or with its page in place of an answer. Others go through, at once or after a moment. Tells
 * how many have failed.
 */
export async function failAtRandom(page: Page, path: RegExp, seed: number) {
  const roll = createDice(seed)
  const pick = <Item>(items: readonly [Item, ...Item[]]) =>
    items[Math.floor(roll() * items.length)] ?? items[0]
  const line = { failures: 0 }
  await page.route(path, async route => {
    const moment = pick(['before', 'after', 'never', 'never'] as const)
    const delay = pick([0, 0, 300])
    const failure = pick(FAILURES)
    if (route.request().method() === 'OPTIONS') return route.continue()
    if (delay) await new Promise(resolve => setTimeout(resolve, delay))
    // The page may have gone on, or the line have been mended, in the meantime.
    if (moment === 'never') return route.continue().catch(() => {})
    line.failures++
    if (moment === 'after') await route.fetch().catch(() => {})
    return route.fulfill(failure).catch(() => {})
  })
  return line
}

/** The app asks again after longer and longer pauses: by chance alone, a journey could spend its whole time on them. */
const MOST_LOST_IN_A_ROW = 2

/**
 * A line that loses three in ten of what the page asks the platform, half of them only after it has done what it was
 * asked, but never the same question over and over. The question whether the platform answers at all gets through: a line that is
 * gone altogether is another matter. The result mends the line.
 */
export async function loseAtRandom(page: Page, seed: number) {
  const roll = createDice(seed)
  const lost = new Map<string, number>()
  await page.route(PLATFORM, async route => {
    const name = nameOf(route.request())
    const times = lost.get(name) ?? 0
    const chance = roll()
    const isLost = chance < 0.3 && times < MOST_LOST_IN_A_ROW
    lost.set(name, isLost ? times + 1 : 0)
    if (!isLost) return route.continue()
    if (chance < 0.15) await route.fetch().catch(() => {})
    await route.abort().catch(() => {}) // the page may have gone on
  })
  return () => page.unroute(PLATFORM)
}

/** A line on which each answer takes its time, as with one bar of signal. */
export const slowDown = (page: Page, delay: number) =>
  page.route(/\/platform\//, async route => {
    await new Promise(resolve => setTimeout(resolve, delay))
    await route.continue().catch(() => {}) // the page may have gone on
  })
