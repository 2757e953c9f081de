/*
 * Holds app version 2.3.0 against the wanted ones by the order of semver.
 */
import { AppVersionControlCollection } from '.'

jest.mock('@/platform/appInfo', () => ({ appInfo: { version: '2.3.0' } }))

const version = (min_version: string | null, operating_system = 'android') => ({
  id: 1,
  operating_system,
  min_version,
  min_suggested_version: min_version,
})

// A prerelease ranks below its release, so 2.3.0 is enough for 2.3.0-beta.1.
test.each([
  ['2.3.0', true],
  ['2.3.1', false],
  ['2.10.0', false], // as text it would come first
  ['2.3.0-beta.1', true],
  [null, true],
  ['soon', true],
])('version 2.3.0 is enough where %p is wanted: %p', (wanted, isEnough) => {
  const { satisfiesMinimum, satisfiesSuggested } = new AppVersionControlCollection([version(wanted)])
  expect([satisfiesMinimum, satisfiesSuggested]).toEqual([isEnough, isEnough])
})

test('what other systems need keeps nobody out', () => {
  // Only the entry for android is looked up; without one the answer is true, however high the
  // others are.
  expect(new AppVersionControlCollection([version('9.0.0', 'ios')]).satisfiesMinimum).toBe(true)
})
