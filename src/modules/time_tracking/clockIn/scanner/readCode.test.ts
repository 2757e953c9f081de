/*
 * A table of texts with the code each one gives: digits alone, or an https link that ends in them,
 * where the last `qrcode=` wins and leading zeros stay.
 */
import { readCode } from './readCode'

test.each([
  ['0042', '0042'],
  ['https://clock.example/de/in?place=3&qrcode=17', '17'],
  ['https://clock.example/?qrcode=1&qrcode=0023', '0023'],
  ['http://clock.example/?qrcode=17', undefined],
  ['HTTPS://clock.example/?qrcode=17', undefined],
  ['https://clock.example/?qrcode=17#top', undefined],
  ['https://clock.example/?qrcode=17&place=3', undefined],
  ['https://clock.example/?qrcode=', undefined],
  ['17\n', undefined],
  ['-17', undefined],
  ['١٧', undefined],
  ['', undefined],
])('%j reads as %s', (text, code) => {
  expect(readCode(text)).toBe(code)
})
