/*
 * Checks the text helpers through tables of inputs and expected results, without any state between
 * tests. The durations are compared with their English wording, so they depend on the translations
 * as well as on the arithmetic.
 */
import {
  bindMarks,
  capitalizeWords,
  hasSameWords,
  joinNames,
  matchText,
  minutesToText,
  minutesToTextLong,
  numberParser,
  salaryToCents,
  salaryToString,
  toCents,
  unicodeToString,
} from '.'

// With one kind of separator, the digits after it decide: "1,5" is a decimal, "1,234" a thousand,
// and "1.2345" is read as 12345. A minus counts only in front, so "12-3" gives 123.
test.each([
  ['1.234,56', 1234.56],
  ['1,234.56', 1234.56],
  ['1,234', 1234],
  ['1,5', 1.5],
  ['1.50', 1.5],
  ['1.2345', 12345],
  [',5', 0.5],
  ['12,', 12],
  ['12,-', null],
  ['-12,5', -12.5],
  ['12-3', 123],
  ['€ 1 000,00', 1000],
  ['', null],
  ['none', null],
])('an amount typed as "%s" is read as %s', (typed, amount) => {
  expect(numberParser(typed)).toBe(amount)
})

test('amounts become whole cents, halves going up, and back', () => {
  // Halves go towards positive infinity, so -12.5 becomes -12. The number 1.005 is held as
  // slightly less than that, which is why it gives 100 and not 101.
  expect([0.125, -0.125, 1.005, 8.2].map(toCents)).toEqual([13, -12, 100, 820])
  expect(['12,34', 'none'].map(salaryToCents)).toEqual([1234, null])
  expect([1234, 100, 10].map(salaryToString)).toEqual(['12.34', '1', '0.1'])
})

// At -30 the hours truncate to zero and lose the minus, so it is put in front separately; at -60
// the hours are -1 and bring their own.
test.each([
  [90, '1h 30m', '1h 30m', '+1h 30m'],
  [60, '1h', '1h 00m', '+1h'],
  [5, '0h 05m', '0h 05m', '+0h 05m'],
  [0, '0h', '0h 00m', '0h'],
  [-30, '-0h 30m', '-0h 30m', '-0h 30m'],
  [-60, '-1h', '-1h 00m', '-1h'],
  [-90, '-1h 30m', '-1h 30m', '-1h 30m'],
])('%i minutes are written short', (minutes, plain, withMinutes, withPlus) => {
  expect(minutesToText(minutes)).toBe(plain)
  expect(minutesToText(minutes, true)).toBe(withMinutes)
  expect(minutesToText(minutes, false, true)).toBe(withPlus)
})

// For -90 the hours are -2 and the rest is -30. Neither is above zero, so no part is added and the
// text for zero minutes is used.
test.each([
  [0, '0 minute'],
  [1, '1 minute'],
  [59, '59 minutes'],
  [60, '1 hour'],
  [61, '1 hour 1 minute'],
  [150, '2 hours 30 minutes'],
  [-90, '0 minute'],
])('%i minutes are written out as "%s"', (minutes, text) => {
  expect(minutesToTextLong(minutes)).toBe(text)
})

test('a search finds names whatever their capitals and accents', () => {
  expect(matchText('jose', 'María José')).toBe(true)
  // "ß" has no accent to take off and is spelled out as "ss". In "Łódź" below, "ł" is replaced the
  // same way, while "ó" and "ź" are split and lose their marks.
  expect(matchText('STRASSE', 'Lange Straße')).toBe(true)
  expect(matchText('Łódź', 'lodz')).toBe(true)
  expect(matchText('jose\u0301', 'Jose')).toBe(true)
  expect(matchText('', 'anything')).toBe(true)
  expect(matchText('juan', 'José')).toBe(false)
})

test('somebody with one name is called by that alone', () => {
  expect(joinNames('Noa', 'Ferrer')).toBe('Noa Ferrer')
  expect(joinNames('Sukarno', null)).toBe('Sukarno')
})

test('words get capitals after a space only, and accented letters stay', () => {
  expect(capitalizeWords('11 de julio')).toBe('11 De Julio')
  expect(capitalizeWords('élodie saint-martin')).toBe('élodie Saint-martin')
})

test('a mark stays with the word before it, and its blank is not doubled', () => {
  expect(bindMarks('Prêt ? Non : demain !')).toBe('Prêt\u00a0? Non\u00a0: demain\u00a0!')
  expect(bindMarks('Ready? No: tomorrow!')).toBe('Ready? No: tomorrow!')
})

test('an emoji is drawn from all its code points, and a damaged code draws nothing', () => {
  expect(unicodeToString('1F469-200D-1F4BB'.split('-'))).toBe('👩‍💻')
  // An empty code parses to NaN and the other lies above the highest code point.
  // `String.fromCodePoint` would throw on both, so they are filtered out first.
  expect(unicodeToString(['', 'FFFFFFF'])).toBe('')
})

test('typed words are known again in the HTML that the platform makes of them', () => {
  // Tags and entities are cut from the HTML, and blanks and ASCII marks from both sides, which
  // leaves "TomAna3Thanks👏" twice. Emoji are kept, so a different one makes the next comparison
  // fail.
  expect(hasSameWords('Tom &amp; Ana &lt;3<br>Thanks 👏', 'Tom & Ana <3\nThanks 👏')).toBe(true)
  expect(hasSameWords('<p>Thanks 👏</p>', 'Thanks 😍')).toBe(false)
})
