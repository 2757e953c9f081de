/*
 * Reads the English texts through t and pins down how keys, values, plural forms and defaults turn
 * into words. No test starts the translations, since t does so itself.
 */
import { t } from '.'

test('a text is read by its key, with its values and in its plural form', () => {
  expect(t('common.cancel')).toBe('Cancel')
  expect(t('common.until', { date: '<b> & co' })).toBe('until <b> & co')
  expect(t('product_updates.release_date.released', { date: '3 May' })).toBe('Launched on 3 May')
  expect(t('screens.tasks.onboarding.bank_information')).toBe('')
  expect([1, 2].map(count => t('common.hours', { count }))).toEqual(['1 hour', '2 hours'])
  expect([1, 0.5].map(count => t('common.day', { count }))).toEqual(['day', 'days'])
  // A count of 0 has a text of its own, without a number, beside those for one and for more.
  expect(
    [0, 1, 3].map(count => t('screens.calendar.celebrations.anniversary.title', { count, name: 'Ada' })),
  ).toEqual(['Ada’s work anniversary', 'Ada’s 1 year work anniversary', 'Ada’s 3 years work anniversary'])
})

test("somebody's name is put in as it was written, even if it looks like a placeholder", () => {
  // Once part of a value, neither the placeholder nor the $t(...), which i18next otherwise
  // resolves as a nested text, is worked on.
  expect(t('common.greetings.morning', { name: '{{name}} $t(common.cancel)' })).toBe(
    'Good morning, {{name}} $t(common.cancel)!',
  )
})

test('a value that ends in a full stop brings no second one', () => {
  const describe = (date: string) => t('screens.home.clock_in.missing_clock_out.description', { date })
  // The sentence has a full stop of its own: "dez." would make two, and joinFullStops drops one;
  // "Dec" has none to drop.
  expect(['31 de dez.', '31 Dec'].map(describe)).toEqual([
    'You left an unresolved shift on 31 de dez.',
    'You left an unresolved shift on 31 Dec.',
  ])
})

test('one call may read several texts, if it brings the values of all', () => {
  // The key may be either of two, so the types demand daysLeft even for today, which ignores it.
  const due = (state: 'today' | 'days_left') => t(`screens.tasks.due_date.${state}`, { daysLeft: 3 })
  expect([due('today'), due('days_left')]).toEqual(['Today', '3 days left'])
})

test('a key that only the platform knows shows its default', () => {
  const frequency = (name: string) =>
    t(`contracts.payroll_policy_periodicies.${name}`, { defaultValue: name.replaceAll('_', ' ') })
  expect([frequency('yearly'), frequency('every_5_weeks')]).toEqual(['Yearly', 'every 5 weeks'])
  // No text exists under common.success, so its default shows: the text kept under the key
  // common.sucess.
  expect(t('common.success', { defaultValue: t('common.sucess') })).toBe('Successful update')
})

// Each marker fails the type check once the line below it compiles; the expectations hold what
// would be seen on screen.
test('a wrong key or wrong values do not compile; at run time they are shown, not hidden', () => {
  // @ts-expect-error an unknown key
  expect(t('common.cancle')).toBe('common.cancle')
  // @ts-expect-error a default does not excuse a slip in a key that is written out
  expect(t('common.cancle', { defaultValue: 'Cancel' })).toBe('Cancel')
  // @ts-expect-error a missing value
  expect(t('common.until')).toBe('until {{date}}')
  // @ts-expect-error a value under another name
  expect(t('common.until', { day: 'Monday' })).toBe('until {{date}}')
  // @ts-expect-error a value that the text does not take
  expect(t('common.cancel', { day: 'Monday' })).toBe('Cancel')
  // @ts-expect-error a text that shows the count, read without one
  expect(t('common.hours')).toBe('common.hours')
})
