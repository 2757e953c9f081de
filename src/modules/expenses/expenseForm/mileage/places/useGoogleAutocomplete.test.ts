/*
 * Drives the search hook with fake timers and a replaced `fetch`, while a fake platform hands out
 * the key. Each test types through `type`, lets time pass with `wait` and reads the list or the
 * addresses asked for. Together they cover the delay before a search, the storing and forgetting
 * of the key, answers that come too late, and details sent with a failing status.
 */
import { act, renderHook } from '@testing-library/react-native'

import { demoState } from '@/core/config'
import { getGooglePlacesApiKey } from '@/core/storage'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'

import { useGoogleAutocomplete } from './useGoogleAutocomplete'

const KEY = 'GET /constants/public_mobile_google_maps_api_key'
const fetchAddress = jest.spyOn(globalThis, 'fetch')
const found = (...names: string[]) => ({
  status: 'OK',
  predictions: names.map(name => ({ description: name, place_id: `id of ${name}` })),
})
const answer = (body: object, status = 200) => new Response(JSON.stringify(body), { status })
/**
 * Advances the clock inside `act` and lets promises settle on the way, so the hook's state is
 * current afterwards.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const askedFor = () =>
  fetchAddress.mock.calls.map(([address]) => new URL(String(address)).searchParams.get('input'))

beforeEach(() => {
  jest.useFakeTimers()
  // The map requests build their address from this endpoint and throw without one.
  Object.assign(demoState, { enabled: true, demoParams: { mapServicesEndpoint: 'https://maps.test' } })
  fetchAddress.mockReset()
})
afterEach(() => jest.useRealTimers())

async function open() {
  const { result } = await renderHook(() => useGoogleAutocomplete({ language: 'es' }))
  const type = (text: string) => act(() => result.current.setTerm(text))
  const list = () => result.current.locationResults.map(({ description }) => description)
  return { result, type, list }
}

test('what somebody has stopped typing is looked up once, with the key that the platform gives once', async () => {
  const { requests } = fakePlatform({
    [KEY]: { id: 'public_mobile_google_maps_api_key', value: 'secret & co' },
  })
  fetchAddress.mockImplementation(() => Promise.resolve(answer(found('Zamora', 'Zaragoza'))))
  const { result, type, list } = await open()
  await type('Z')
  await wait(600)
  // A single letter is not looked up, however long one waits.
  expect(fetchAddress).not.toHaveBeenCalled()
  await type('Za')
  await wait(300)
  // Comes 300 ms after "Za", before that was looked up, so only "Zá" is asked for.
  await type('Zá')
  expect(result.current.isSearching).toBe(true)
  await wait(600)
  expect([list(), result.current.isSearching]).toEqual([['Zamora', 'Zaragoza'], false])
  // The key's space and ampersand must be escaped, or the rest of it would be read as another
  // parameter.
  expect(fetchAddress.mock.calls.map(([address]) => address)).toEqual([
    'https://maps.test/maps/api/place/autocomplete/json?input=Z%C3%A1&key=secret%20%26%20co&language=es',
  ])

  await type('')
  await wait(200)
  expect(list()).toHaveLength(2) // a choice arrives only now
  await wait(400)
  expect(list()).toEqual([])
  await type('Za')
  await wait(600)
  // Two searches went out, but the second took the key from storage.
  expect(requests).toHaveLength(1)
})

test('a search in vain offers what was typed, and forgets the key; a late answer changes nothing', async () => {
  fakePlatform({ [KEY]: { value: 'key' } })
  let answerLate = (_answer: Response) => {}
  fetchAddress
    .mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
    .mockResolvedValueOnce(answer({ status: 'ZERO_RESULTS', predictions: [] }))
  const { type, list } = await open()
  await type('Za')
  await wait(600)
  await type('Zamarramala, behind the mill')
  await wait(600)
  // The answer to "Za" arrives after that to the longer text and must not replace its list.
  await act(async () => answerLate(answer(found('Zamora'))))
  expect(askedFor()).toEqual(['Za', 'Zamarramala, behind the mill'])
  expect(list()).toEqual(['Zamarramala, behind the mill'])
  expect(await getGooglePlacesApiKey()).toBeNull()
})

test('details are read whatever the status of their answer', async () => {
  fakePlatform({ [KEY]: { value: 'key' } })
  const place = { geometry: { location: { lat: 41.5, lng: -5.7 } } }
  // The 500 makes the request fail, yet the place is still read from the body of that failure.
  fetchAddress.mockResolvedValueOnce(answer({ status: 'OK', result: place }, 500))
  const { result } = await open()
  expect(await result.current.searchDetails('id of Zamora')).toEqual(place)
})
