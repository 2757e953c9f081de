/*
 * Pairs a right number with a wrong one for each kind. A kind missing from the table would accept
 * both, and so fail here.
 */
import { isIdentityNumber } from './identityNumbers'

// The first of each pair is right; the second has one character changed.
test.each([
  ['es', 'dni', '12345678Z', '12345679Z'],
  ['es', 'nie', 'X1234567L', 'Y1234567L'],
  ['es', 'social_security_number', '28 12345678 40', '28 12345679 40'],
  ['fr', 'social_security_number', '2 55 08 14 168 025 38', '2 55 08 14 168 026 38'],
  ['de', 'personalausweis', 'L01X00T471', 'L01X00T472'],
  ['de', 'social_security_number', '15 070649 C 103', '15 070649 D 103'],
  ['it', 'codice_fiscale', 'RSSMRA85T10A562S', 'RSSMRA85T10A562T'],
])('%s tells a wrong %s', (country, type, right, wrong) => {
  // Spaces go in as typed: '28 12345678 40' is judged as '281234567840'.
  expect([right, wrong].map(number => isIdentityNumber(country, type, number))).toEqual([true, false])
})
