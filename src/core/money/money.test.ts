/*
 * Sets out in tables how typed text becomes a number, a rate or cents, and how amounts become text
 * again. numberParser drops what it doesn't know and makes the best of the rest; readNumber and
 * readRate answer null where the text is ambiguous.
 */
import {
  fromCents,
  fromNumberToString,
  intlFormat,
  numberParser,
  readNumber,
  readRate,
  toCents,
  writeNumber,
} from '.'

// The last group is decimals only if it fits the limit: "1.234" has three digits where two are
// allowed, so it is 1234, and "3,5" with none allowed is 35. In "12,-5" the minus lands among the
// decimals, which gives NaN and so null.
test.each([
  ['1.234,56', 2, 1234.56],
  ['1,234.56', 2, 1234.56],
  ['12,5', 2, 12.5],
  ['1.234', 2, 1234],
  ['1.2.3', 2, 12.3],
  ['€ -12,50', 2, -12.5],
  ['12-3', 2, 123],
  ['12-', 2, 12],
  ['12,', 2, 12],
  [',5', 2, 0.5],
  ['12,-5', 2, null],
  ['', 2, null],
  ['-', 2, null],
  ['abc', 2, null],
  ['.,', 2, null],
  ['9'.repeat(400), 2, null],
  ['0,1234', 4, 0.1234],
  ['0,12345', 4, 12345],
  ['3,5', 0, 35],
])('“%s” with %i decimals at most is read as %p', (text, scale, number) => {
  expect(numberParser(text, scale)).toBe(number)
})

// The columns part where a mark could separate thousands: "12,345" is 12345 or 12.345. A rate
// never has such marks removed, so "1,234.567" is none.
test.each([
  // typed, as a number, as a rate
  ['1.5', 1.5, 1.5],
  ['1,5', 1.5, 1.5],
  ['.5', 0.5, 0.5],
  ['12,', 12, 12], // on the way to "12,5"
  ['1.234', 1234, 1.234],
  ['12,345', 12345, 12.345],
  ['1 234', 1234, null],
  ["1'234.50", 1234.5, null],
  ['1.234.567,8', 1234567.8, null],
  ['0.125', 0.125, 0.125],
  ['0,050', 0.05, 0.05],
  ['1234.567', 1234.567, 1234.567],
  ['1,234.567', 1234.567, null],
  ['€ -12,50', -12.5, -12.5],
  ['−€.50', -0.5, -0.5],
  ['–12,50', -12.5, -12.5],
  ['١٢٫٥', 12.5, 12.5],
  ['١٢٫٥٠٠', 12.5, 12.5], // that mark never separates thousands
  ['12,345٫50', 12345.5, null],
  ['٫5', 0.5, 0.5],
  ['1٫234٫5', null, null],
  ['۱۲۳', 123, 123],
  ['12.5٥', 12.55, 12.55], // the keyboard was changed in between
  ['12.5५', null, null],
  ['7½', null, null],
  ['7⅓', null, null],
  ['12 kr.', 12, 12],
  ['21 %', 21, 21],
  ['10 12', null, null],
  ['10-12', null, null],
  ['1/2', null, null],
  ['1:30', null, null],
  ['1e3', null, null],
  ['1.2.3', null, null],
  ['1.234.5', null, null],
  ['0.123.456', null, null],
  ['12,-', null, null],
  ['', null, null],
  ['-', null, null],
  [',', null, null],
  ['many', null, null],
  ['9'.repeat(400), null, null],
])('typed “%s” means %p, and %p in a rate', (text, number, rate) => {
  expect([readNumber(text), readRate(text)]).toEqual([number, rate])
})

// "-1.125" would be read as -1125, so it is written "-1.1250"; 0.125 and 1234.567 can't be groups
// of thousands and get no extra zero.
test.each([0, 12.5, 1234, 12.345, -1.125, 0.125, 1234.567])('%d reads the same in a field again', number => {
  expect(readNumber(writeNumber(number))).toBe(number)
})

test('amounts become whole cents, halves upwards, and editable text again', () => {
  // Math.round takes halves towards plus infinity: 12.5 becomes 13, but -12.5 becomes -12.
  expect(['12,34', 'nothing', 0.125, -0.125, null].map(toCents)).toEqual([1234, null, 13, -12, null])
  expect([1050, 1000, 7, -250, 0, null].map(fromCents)).toEqual(['10.5', '10', '0.07', '-2.5', '', ''])
  expect([0.19, 0, undefined].map(fromNumberToString)).toEqual(['0.19', '', ''])
})

// Cents are divided by 100 whatever the currency, hence the decimals for yen. French separates
// thousands with white space, which is removed like the space before the sign.
test.each([
  [1000, 'EUR', 'en', '€10'],
  [1050, 'EUR', 'en', '€10.5'],
  [100_000, 'EUR', 'en', '€1,000'],
  [123_456, 'EUR', 'de', '1.234,56€'],
  [100_000, 'EUR', 'fr', '1000€'],
  [-250, 'USD', 'en', '-$2.5'],
  [1234, 'JPY', 'en', '¥12.34'],
])('%i cents of %s in "%s" read %s', (cents, currency, locale, text) => {
  expect(intlFormat(cents, currency, locale)).toBe(text)
})
