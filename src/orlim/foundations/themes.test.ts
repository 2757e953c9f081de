/*
 * Guards the agreement between the two themes: where they share a name they must share its value,
 * while the palettes may differ in which names they hold.
 */
import * as baseTheme from './baseTheme'
import * as classicTheme from './classicTheme'

test('a name that both themes hold has the same value in both', () => {
  const pairs: [object, object][] = [
    [classicTheme.colors, baseTheme.baseColors],
    [classicTheme.typographies, baseTheme.typographies],
    [classicTheme.borderRadius, baseTheme.borderRadius],
    [classicTheme.dimensions, baseTheme.dimensions],
  ]
  // The last spread wins: with base b: 2 and classic b: 3, the left side holds 3 and the right
  // side 2.
  for (const [classic, base] of pairs) expect({ ...base, ...classic }).toEqual({ ...classic, ...base })
})

test('the palettes are complete, and each lacks what only the other has', () => {
  expect(Object.keys(baseTheme.baseColors)).toHaveLength(67)
  expect(classicTheme.colors).not.toHaveProperty('lighter320')
  expect(baseTheme.baseColors).not.toHaveProperty('black06')
})
