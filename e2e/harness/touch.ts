import type { Locator, Page } from 'playwright-core'

type Point = [x: number, y: number]

/** Short ones: a gesture is one only after the first two or three, and doesn't follow the finger until then. */
const STEPS = 30

const nextFrame = (page: Page) => page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))

/** A finger that moves in a straight line; `meanwhile` runs before it lets go. */
export async function drag(page: Page, from: Point, to: Point, meanwhile?: () => Promise<void>) {
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', step: number) => {
    const [x, y] = from.map((start, axis) => start + ((to[axis] ?? start) - start) * (step / STEPS)) as Point
    return client.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }
  // At once, or a slow machine would make a long press of it.
  await Promise.all([touch('touchStart', 0), touch('touchMove', 1)])
  for (let step = 2; step <= STEPS; step++) {
    await nextFrame(page) // a busy page would see few steps, and long ones
    await touch('touchMove', step)
  }
  await nextFrame(page)
  await meanwhile?.()
  await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await client.detach()
}

/** As somebody does who begins to scroll there. */
export async function swipeUpFrom(thing: Locator) {
  const { x = 0, y = 0 } = (await thing.boundingBox()) ?? {}
  await drag(thing.page(), [x + 10, y + 10], [x + 10, y - 190])
}

/**
 * Drags until `isDone` says that it has had its effect. A busy page can lose a swipe, and people then swipe again.
 * Only for what a second drag can't overdo.
 */
export async function dragUntil(page: Page, from: Point, to: Point, isDone: () => Promise<unknown>) {
  for (let attempt = 1; attempt <= 3; attempt++) {
    await drag(page, from, to)
    const hasWorked = await isDone().then(
      () => true,
      () => false,
    )
    if (hasWorked) return
  }
  throw new Error(`Three drags from ${from.join()} to ${to.join()} did nothing`)
}

/** Pulls the screen down until that has brought what is waited for. */
export const pullDown = (page: Page, isThere: Locator) =>
  dragUntil(page, [200, 200], [200, 420], () => isThere.waitFor({ timeout: 5_000 }))
