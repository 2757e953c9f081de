import { renderHook } from '@testing-library/react-native'

import { hardwareBack } from '@/platform/hardwareBack/testing'

import { useControlAndroidBackHandler } from '.'

/**
 * Jest lifts `jest.mock` above these lines and lets its factory use outer variables only if their
 * names begin with "mock". The path is read at each render, so a test can change it beforehand.
 */
let mockPath = '/'
const mockRouter = { back: jest.fn() }
jest.mock('expo-router', () => ({ usePathname: () => mockPath, useRouter: () => mockRouter }))

jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))

const closeable = (close: () => void) =>
  renderHook(
    ({ isOpen }: { isOpen: boolean }) =>
      useControlAndroidBackHandler({ enabled: !isOpen, onPressedWhenDisabled: close }),
    { initialProps: { isOpen: false } },
  )

test('what was switched off last is asked first, and without any the press goes on', async () => {
  const [closeLower, closeUpper] = [jest.fn(), jest.fn()]
  const upper = await closeable(closeUpper)
  const lower = await closeable(closeLower)
  expect(hardwareBack.press()).toBe(false)

  // The lower one is switched off first, although it was rendered second: the order of switching
  // off decides.
  await lower.rerender({ isOpen: true })
  await upper.rerender({ isOpen: true })
  // `isActive` stays the same, so it doesn't listen anew and move ahead of the upper one.
  await lower.rerender({ isOpen: true }) // rendered again underneath
  expect(hardwareBack.press()).toBe(true)
  expect(closeUpper).toHaveBeenCalledTimes(1)
  expect(closeLower).not.toHaveBeenCalled()

  await upper.unmount()
  expect(hardwareBack.press()).toBe(true)
  expect(closeLower).toHaveBeenCalledTimes(1)
})

test('a screen with an address of its own goes back one address', async () => {
  mockPath = '/contracts'
  const onPressed = jest.fn()
  // Away from "/" the handler is active even with `enabled: false`.
  await renderHook(() => useControlAndroidBackHandler({ enabled: false, onPressedWhenEnabled: onPressed }))
  expect(hardwareBack.press()).toBe(true)
  expect(onPressed).toHaveBeenCalled()
  expect(mockRouter.back).toHaveBeenCalledTimes(1)
})
