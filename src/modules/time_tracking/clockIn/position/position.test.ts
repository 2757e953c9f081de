/*
 * Tests the distance over the ground, the decision whether somebody is outside a workplace, and
 * the scale of the map, with numbers that can be worked out by hand.
 */
import { calculateDistance, isOutside } from './distance'
import { metersToPixels, zoomLevel } from './mapScale'

/**
 * One degree of latitude is about 111,195 metres on the sphere that calculateDistance uses.
 */
const metersNorth = (meters: number) => meters / 111_195
/**
 * At 60 degrees north the cosine is 0.5, so a degree of longitude is half as long: hence the
 * doubling below.
 */
const oslo = { latitude: 60, longitude: 10 }

test('distances are those over the ground, however far north', () => {
  const madrid = { latitude: 40.4168, longitude: -3.7038 }
  const barcelona = { latitude: 41.3874, longitude: 2.1686 }
  expect(calculateDistance(madrid, barcelona) / 1000).toBeCloseTo(505.4, 0)
  expect(calculateDistance(oslo, { ...oslo, longitude: 10 + metersNorth(100) * 2 })).toBeCloseTo(100, 0)
})

// The radius is 50 throughout: 120 lies within 50 + 150, while 62 is beyond 50 + 10.
test.each([
  ['inside the radius', 40, 12, false],
  ['beyond it, but the signal is weak', 120, 150, false],
  ['just beyond radius and accuracy', 62, 10, true],
  ['exactly there', 0, 0, false],
])('%s', (_case, metersAway, accuracy, isAway) => {
  const position = { latitude: 60 + metersNorth(metersAway), longitude: 10, accuracy }
  expect(isOutside(position, { ...oslo, radius: 50 })).toBe(isAway)
})

// The person stands at 0, 0, so missing coordinates read as zeros would wrongly put them at the
// workplace.
test('nobody is at a workplace of which the company has not said where it is', () => {
  const offAfrica = { latitude: 0, longitude: 0, accuracy: 10 }
  expect([isOutside(offAfrica, { radius: 50 }), isOutside(offAfrica, null)]).toEqual([true, true])
})

// Three steps nearer give 2 ** 3 = 8 pixels.
test('pixels of the map double with each step nearer', () => {
  expect(metersToPixels(156_540, 0, 0)).toBe(1)
  expect(metersToPixels(156_540, 0, 3)).toBe(8)
  expect(metersToPixels(156_540, 60, 0)).toBe(2)
  expect(zoomLevel(256, 360)).toBe(1)
})
