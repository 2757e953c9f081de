/*
 * Runs a real `Trip` on a real working copy, with only the key and the distance request replaced.
 * `open` builds both and returns helpers that choose a place and read distance and amount. The
 * tests follow how these two change with places, box, unit and rate, and use promises answered by
 * hand to put the map's answers in an awkward order.
 */
import { waitFor } from '@testing-library/react-native'

import type { ExpensableAttributes } from '@/data/stores/expenses'

import { rateOptions } from '../../records/form/rates'
import { factsWith, openField } from '../../records/testing/formFacts'
import type { FormFacts } from '../../records/workingCopy'
import { WorkingCopy } from '../../records/workingCopy/WorkingCopy'
import { GoogleService, type PlaceDetails } from './places/GoogleService'
import { Trip, type End } from './Trip'

// `distance` gives up without a key before it asks for any road, so there has to be one.
jest.mock('./places/getApiKey', () => ({ getApiKey: () => Promise.resolve('key') }))
const measure = jest.spyOn(GoogleService, 'calculateDistance')
const road = (metres: number) => ({ rows: [{ elements: [{ distance: { value: metres } }] }] })

const rates = [{ label: 'Car', value: '0.19' }]
const facts = factsWith(
  openField('rate', { resourceType: 'Mileage', fieldType: 'single_choice', options: JSON.stringify(rates) }),
)

/**
 * The rate of 0 is replaced on opening by the company's first, 0.19, with which the amounts below
 * are worked out.
 */
function open(attributes: Partial<ExpensableAttributes> = {}) {
  const copy = new WorkingCopy(
    { resource_type: 'Mileage', status: 'draft', units: 'km', mileage: 0, rate: 0, ...attributes },
    facts,
  )
  const trip = new Trip(copy)
  // The made-up latitude is the length of the name, so a test can tell whose position was stored.
  const choose = (end: End, name: string, details?: Promise<PlaceDetails | undefined>) =>
    trip.onPlaceChange(
      end,
      { description: name, place_id: `id of ${name}` },
      () => details ?? Promise.resolve({ geometry: { location: { lat: name.length, lng: 2 } } }),
    )
  const read = () => {
    const { mileage, calculated_mileage, amount } = copy.expensable.toJS()
    return { mileage, calculated_mileage, amount }
  }
  return { copy, trip, choose, read }
}

/** An answer that comes when the test says so. */
function later<Value>() {
  let answer: (value: Value) => void = () => {}
  const promise = new Promise<Value>(resolve => (answer = resolve))
  return { promise, answer }
}

// 12,345 metres are 12.345 km, kept as 1235 hundredths; at 0.19 that pays 235 cents.
beforeEach(() => measure.mockReset().mockResolvedValue(road(12_345)))

test('a road makes distance and amount; box and unit follow it, and leave alone what was written by hand', async () => {
  const { trip, choose, read } = open()
  await choose('origin', 'Madrid')
  expect(measure).not.toHaveBeenCalled()
  await choose('destination', 'Toledo')
  expect(read()).toEqual({ mileage: 1235, calculated_mileage: 1235, amount: 235 })

  trip.onRoundTripChange(true)
  expect(read()).toEqual({ mileage: 2470, calculated_mileage: 1235, amount: 469 })
  measure.mockRejectedValueOnce(new Error('Network Error'))
  trip.onUnitsChange('mi')
  // 2470 × 1000 / 1609.347 gives 1535 hundredths of a mile, and 15.35 × 0.19 gives 292 cents.
  expect(read()).toMatchObject({ mileage: 1535, amount: 292 }) // the same road, though no map answers

  trip.onMileageChange(1235)
  trip.onUnitsChange('km')
  expect(read()).toMatchObject({ mileage: 1235 })
  trip.onRoundTripChange(false)
  // Half of 1235 is 617.5, which is rounded up.
  expect(read()).toMatchObject({ mileage: 618 })
  trip.onMileageChange(null)
  expect(read()).toMatchObject({ mileage: null, amount: 0 })
})

// 3000 is neither the measured 1235 nor its double or half, so it counts as written by hand. The
// amount of 600 isn't worked out anew either: 30 × 0.19 would make it 570.
test('another unit leaves alone a distance that was written by hand, and what is paid for it', () => {
  const { copy, trip, read } = open({
    id: 8,
    mileage: 3000,
    rate: '0.19',
    amount: 600,
    calculated_mileage: 1235,
  })
  trip.onUnitsChange('mi')
  expect(read()).toMatchObject({ mileage: 3000, amount: 600 })
  copy.follow({ id: 8, resource_type: 'Mileage', units: 'km', mileage: 3200, rate: '0.19', amount: 640 })
  // The unit was changed here and outlasts the platform's answer; distance and amount weren't, and
  // follow it.
  expect(copy.expensable.toJS()).toMatchObject({ units: 'mi', mileage: 3200, amount: 640 })
})

test('the road between the present places counts, whichever answer comes last', async () => {
  const { copy, trip, choose, read } = open()
  const [slowPlace, slowRoad] = [later<PlaceDetails>(), later<ReturnType<typeof road>>()]
  const former = choose('origin', 'Barcelona', slowPlace.promise)
  await choose('origin', 'Madrid')
  slowPlace.answer({ geometry: { location: { lat: 41, lng: 2 } } })
  await former
  // Barcelona's late position is dropped, because the expense names another origin by then.
  expect(copy.expensable.get('origin_latitude')).toBe('Madrid'.length)

  measure.mockReturnValueOnce(slowRoad.promise)
  const first = choose('destination', 'Porto')
  // Porto's request has to take the slow answer first; if Toledo were chosen earlier, its own
  // request would get it.
  await waitFor(() => expect(measure).toHaveBeenCalled())
  await choose('destination', 'Toledo')
  slowRoad.answer(road(600_000))
  await first
  expect(read()).toMatchObject({ mileage: 1235 })

  await choose('destination', 'Nowhere', Promise.resolve(undefined))
  expect(copy.expensable.toJS()).toMatchObject({ to: 'Nowhere', destination_latitude: null })
  expect(read()).toEqual({ mileage: null, calculated_mileage: null, amount: 0 }) // not the road to Toledo
  trip.onRoundTripChange(true)
  expect(measure).toHaveBeenCalledTimes(2) // and never again with the former place

  trip.onMileageChange(3000)
  await choose('destination', 'Elsewhere', Promise.resolve(undefined))
  // With no measured distance stored there is nothing of the map's to forget, so the handwritten
  // one survives a new place.
  expect(read()).toMatchObject({ mileage: 3000 })
})

test('a save waits for the road, but not for one that somebody has written down meanwhile', async () => {
  const { trip, choose, read } = open()
  await choose('origin', 'Madrid')
  const slowRoad = later<ReturnType<typeof road>>()
  measure.mockReturnValueOnce(slowRoad.promise)
  const asked = choose('destination', 'Toledo')
  // True before anything is awaited: the request is counted as soon as the place is chosen.
  expect(trip.isMeasuring).toBe(true)
  trip.onMileageChange(3000)
  expect(trip.isMeasuring).toBe(false)
  slowRoad.answer(road(12_345))
  await asked
  // The late road is still recorded as the measured distance, beside the one that was typed.
  expect(read()).toMatchObject({ mileage: 3000, calculated_mileage: 1235 })
})

// 24.69 × 0.19 is 4.6911, hence 469; a comma works like a point, and an empty rate pays nothing.
test.each([
  ['0,19', 469],
  ['0.1925', 475],
  ['', 0],
])('24.69 km at “%s” are paid with %i cents', (rate, amount) => {
  const { trip, read } = open({ mileage: 2469 })
  trip.onRateChange(rate)
  expect(read().amount).toBe(amount)
})

test.each([
  ['the first of the company’s rates', 0, '0.19'],
  ['its own, written in another way', '0.190', '0.190'],
  ['its own, which is no longer offered', '0.26', '0.26'],
])('a trip has %s', (_name, stored, rate) => {
  expect(open({ rate: stored }).copy.expensable.get('rate')).toBe(rate)
})

// Without company rates the list is empty even for a saved 0.26, which makes the form show a
// number field.
test('a saved rate stands among the company’s own; where it names none, people go on writing theirs', () => {
  const saved = { resource_type: 'Mileage', status: 'draft', rate: '0.26' }
  const offer = (customizationFields: FormFacts['customizationFields']) =>
    rateOptions(new WorkingCopy(saved, { ...facts, customizationFields })).map(({ value }) => value)
  expect([offer(facts.customizationFields), offer([])]).toEqual([['0.26', '0.19'], []])
})
