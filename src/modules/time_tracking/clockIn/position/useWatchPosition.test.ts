/*
 * Runs the hook against a faked location service. `setUp` grants the permission, stubs
 * `location.watch`, and gives back `tell`, which plays the device by calling the callback that the
 * hook handed over last. The tests then follow a watch to its end: by unmounting, by a stop that
 * comes before the device has begun, and by a refusal.
 */
import { act, renderHook } from '@testing-library/react-native'

import { location } from '@/platform/location'

import { Accuracy, useWatchPosition } from './useWatchPosition'

const unknown = { altitude: null, altitudeAccuracy: null, heading: null, speed: null }
const position = { coords: { latitude: 40, longitude: -3, accuracy: 12, ...unknown }, timestamp: 0 }

async function setUp() {
  jest.spyOn(location, 'getPermission').mockResolvedValue('granted')
  const end = jest.fn()
  const watch = jest.spyOn(location, 'watch').mockResolvedValue(end)
  const watcher = jest.fn()
  const onError = jest.fn()
  const settings = { accuracy: Accuracy.Best, distanceInterval: 1, watcher, onError }
  const { result, unmount } = await renderHook(() => useWatchPosition(settings))
  // Looks the callback up at the time of the call, so it also works after a test has swapped the
  // stub's answer.
  const tell = () => watch.mock.lastCall?.[1](position)
  return { result, unmount, end, watch, watcher, onError, tell }
}

test('positions come with whether they are precise, until the screen goes', async () => {
  const { result, unmount, end, watcher, tell } = await setUp()
  expect(result.current.canWatchPosition).toBe(true)
  await act(() => result.current.watchPosition())
  expect(result.current.watching).toBe(true)
  tell()
  expect(watcher).toHaveBeenCalledWith({ ...position, precisionGranted: true })

  await unmount()
  tell()
  expect(end).toHaveBeenCalledTimes(1)
  expect(watcher).toHaveBeenCalledTimes(1)
})

test('a watch that begins only after it was stopped ends at once', async () => {
  const { result, end, watch, watcher, tell } = await setUp()
  // A promise runs its executor at once, so `begin` already holds `resolve` when the watch is
  // started; the empty function is never called.
  let begin = (_end: () => void) => {}
  watch.mockReturnValue(new Promise(resolve => (begin = resolve)))
  await act(async () => {
    const started = result.current.watchPosition()
    result.current.stopWatching()
    begin(end)
    await started
  })
  tell()
  expect(end).toHaveBeenCalledTimes(1)
  expect(watcher).not.toHaveBeenCalled()
  expect(result.current.watching).toBe(false)
})

test('the device’s refusal is told, and so is a missing permission', async () => {
  const { result, watch, onError } = await setUp()
  watch.mockRejectedValue(new Error('no satellites'))
  await act(() => result.current.watchPosition())
  expect(onError).toHaveBeenLastCalledWith(new Error('no satellites'))
  expect(result.current.watching).toBe(false)

  jest.spyOn(location, 'requestPermission').mockResolvedValue('blocked')
  // `watchPosition` closes over the permission, so the refusal has to be rendered before
  // `result.current` is read again.
  await act(async () => void (await result.current.requestPermission()))
  await act(() => result.current.watchPosition())
  expect(onError).toHaveBeenLastCalledWith(new Error('permissions not granted'))
})
