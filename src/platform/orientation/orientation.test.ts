/*
 * Checks that orientation follows the whole screen, not the window, and that a lock outweighs
 * both. Sizes are set through `Dimensions`, whose change event also drives the listeners, while
 * the locking library is mocked.
 */
import { lockAsync, unlockAsync } from 'expo-screen-orientation'
import { Dimensions } from 'react-native'

import { orientation } from '.'

jest.mock('expo-screen-orientation', () => ({
  lockAsync: jest.fn(async () => {}),
  unlockAsync: jest.fn(async () => {}),
  OrientationLock: { PORTRAIT_UP: 3 },
}))

/** The system's bars belong to the screen, not to the window that they leave. */
const show = (width: number, height: number, window = { width, height: height - 72 }) => {
  const look = { scale: 2, fontScale: 1 }
  Dimensions.set({ screen: { width, height, ...look }, window: { ...window, ...look } })
}

// The third case tells screen and window apart: 880 × 900 leaves a window of 880 × 828, wider than
// high.
test.each([
  ['a phone', 400, 900, true],
  ['a phone on its side', 900, 400, false],
  ['an unfolded phone, whose window is wider than high', 880, 900, true],
  ['a tablet on its side', 1280, 800, false],
])('%s, %i × %i, is portrait: %s', (_device, width, height, expected) => {
  show(width, height)
  expect(orientation.isPortrait()).toBe(expected)
})

test('half a screen is held as the whole one is', () => {
  // The window is wider than high here, 400 × 390, but the screen's 400 × 900 decides.
  show(400, 900, { width: 400, height: 390 })
  expect(orientation.isPortrait()).toBe(true)
})

test('a tablet that turns all the same counts as portrait while it is locked, and its listeners hear of that', async () => {
  show(1280, 800)
  const seen: boolean[] = []
  const stop = orientation.onChange(() => seen.push(orientation.isPortrait()))
  await orientation.lockToPortrait()
  await orientation.unlock()
  show(800, 1280)
  stop()
  show(1280, 800)
  // Locked gives true, unlocked on the wide screen false, turned upright true. The last turn comes
  // after `stop` and adds nothing.
  expect(seen).toEqual([true, false, true])
  expect([lockAsync, unlockAsync].map(call => jest.mocked(call).mock.calls.length)).toEqual([1, 1])
})
