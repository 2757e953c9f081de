/*
 * Checks the choice and order of the header's chips, with each row of the table giving active
 * filters, past use and the expected letters.
 */
import { pickQuickFilters } from './useQuickFilters'

/**
 * The section is left empty, as the choice of chips doesn't read it.
 */
const filters = ['a', 'b', 'c', 'd', 'e', 'f', 'g'].map(value => ({ value, label: value, section: '' }))

test.each([
  ['the first five when none has been used', [], [], 'abcde'],
  ['those used last come first', [], ['f', 'c'], 'fcabd'],
  ['an active one that is not among them comes first, and the last drops out', ['g'], [], 'gabcd'],
  ['an active one among them stays in its place', ['c'], [], 'abcde'],
  ['one that is no longer offered is left out', ['gone'], ['gone'], 'abcde'],
])('%s', (_name, active, usage, expected) => {
  const chips = pickQuickFilters(filters, active, usage)
  expect(chips.map(({ value }) => value).join('')).toBe(expected)
})
