/*
 * Pins down how numbers as people write them become country code and number in digits, or
 * undefined where none can be told.
 */
import { getChatNumber } from './chatNumber'

// "391 234 5678" begins like Italy's own code, yet gets another 39 in front: read as +3912345678
// it would not be a valid Italian number, so the reading within the country wins.
test.each([
  ['600 123 456', 'es', '34600123456'],
  ['+34 600 123 456', 'es', '34600123456'],
  ['34600123456', 'es', '34600123456'],
  ['+49 151 12345678', 'es', '4915112345678'], // another country's number stays what it is
  ['0049 (0)151 / 123 456 78', 'es', '4915112345678'],
  ['0151 12345678', 'de', '4915112345678'],
  ['4915112345678', 'de', '4915112345678'],
  ['07700 900123', 'uk', '447700900123'],
  ['+44 (0)7700 900123', 'fr', '447700900123'],
  ['06 12 34 56 78', 'fr', '33612345678'],
  ['06 1234 5678', 'it', '390612345678'], // an Italian 0 belongs to the number
  ['333 123 4567', 'it', '393331234567'],
  ['391 234 5678', 'it', '393912345678'],
  ['(212) 555-0123', 'us', '12125550123'],
  ['+7 812 345 67 89', 'es', '78123456789'],
  ['(11) 91234-5678', 'br', '5511912345678'],
  ['600 123', 'es', undefined],
  ['ask Marta', 'es', undefined],
  ['600 123 456', null, undefined],
  [null, 'es', undefined],
])('%s in %s is written to as %s', (phoneNumber, country, expected) => {
  expect(getChatNumber({ phoneNumber, country })).toBe(expected)
})
