/*
 * Follows useLeavingRequests through changes of its list: gone requests stay in shown at their old
 * place until drop, those still being decided don't count as leaving, and areMoving stays true for
 * a while after places change.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useMemo } from 'react'

import { useLeavingRequests } from './useLeavingRequests'

const toRequests = (ids: string) => [...ids].map(id => ({ id }))

// In the third row b and c have gone from 'abcd' and x has come: b goes back after a in 'xad',
// then c after b, which gives 'xabcd'.
test.each([
  ['the first', 'abc', 'bc', 'abc'],
  ['the last', 'abc', 'ab', 'abc'],
  ['two neighbours, while another one comes', 'abcd', 'xad', 'xabcd'],
  ['all', 'ab', '', 'ab'],
])('%s keeps its place until its card has folded', async (_what, before, after, shown) => {
  const { result, rerender } = await renderHook(
    (requests: { id: string }[]) => useLeavingRequests(requests),
    { initialProps: toRequests(before) },
  )
  await rerender(toRequests(after))
  expect(result.current.shown).toEqual(toRequests(shown))
  const leaving = result.current.shown.filter(result.current.isLeaving)
  await act(() => leaving.forEach(result.current.drop))
  expect(result.current.shown).toEqual(toRequests(after))
})

test('the card of a decided one stays for as long as others are being decided, whatever the list says', async () => {
  // useMemo keeps the list the same while ids are. The hook sets its state during drawing when it
  // gets a new list, so a fresh array each time would never let it settle.
  const { result, rerender } = await renderHook(
    ({ ids, staying }: { ids: string; staying: string }) =>
      useLeavingRequests(
        useMemo(() => toRequests(ids), [ids]),
        id => staying.includes(id),
      ),
    { initialProps: { ids: 'abc', staying: 'ab' } },
  )
  const readLeaving = () => result.current.shown.filter(result.current.isLeaving)
  await rerender({ ids: 'b', staying: 'ab' })
  expect(readLeaving()).toEqual(toRequests('c'))
  await rerender({ ids: 'b', staying: '' })
  expect(readLeaving()).toEqual(toRequests('ac'))
})

test('cards take no press from one going until they stand still, whether or not it is in sight to fold', async () => {
  jest.useFakeTimers()
  const { result, rerender } = await renderHook(
    (requests: { id: string }[]) => useLeavingRequests(requests),
    { initialProps: toRequests('abc') },
  )
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
  await rerender(toRequests('bc'))
  await wait(200)
  expect(result.current.areMoving).toBe(true)
  await act(() => result.current.shown.filter(result.current.isLeaving).forEach(result.current.drop))
  // Now 400 ms have passed since the first change but just 200 since the drop, which changed the
  // places again and started the 300 ms anew.
  await wait(200)
  expect(result.current.areMoving).toBe(true)
  await wait(200)
  expect(result.current.areMoving).toBe(false)

  // Nobody drops c this time: it stays in shown as leaving, and standing still is enough to end
  // areMoving.
  await rerender(toRequests('b'))
  await wait(1000)
  expect(result.current.areMoving).toBe(false)
})
