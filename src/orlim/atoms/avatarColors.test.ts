/*
 * Pins names to fixed places in the palette, and initials to words parted at single blanks.
 */
import { AVATAR_COLORS, getAvatarColors, getInitials } from './avatarColors'

test.each([
  ['abc', 4],
  ['abcdefg', 4], // its hash is negative
  ['abc def', 3],
  ['', 0],
  [undefined, 0],
])('%p always has the same colours', (label, index) => {
  // The hash of "abc" is 96354, and 96354 % 5 is 4.
  expect(getAvatarColors(label)).toBe(AVATAR_COLORS[index])
})

test.each([
  ['ada lovelace byron', 'AL'],
  ['Ada', 'A'],
  [' Ada Lovelace', 'A'],
  [undefined, ''],
])('the initials of %p are %p', (name, initials) => {
  expect(getInitials(name)).toBe(initials)
})
