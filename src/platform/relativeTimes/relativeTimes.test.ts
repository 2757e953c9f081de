/*
 * Checks that the polyfilled relative times read the same as those of the test engine's own Intl.
 */
import { languages } from '@/locales'

/** What dates ask for, in every language of the app. */
const say = () =>
  ['en', ...Object.keys(languages)].map(language => {
    const counted = new Intl.RelativeTimeFormat(language, { numeric: 'always' })
    const named = new Intl.RelativeTimeFormat(language, { numeric: 'auto' })
    return [
      language,
      counted.format(-1, 'minutes'),
      counted.format(-2, 'days'),
      counted.format(5, 'months'),
      named.format(1, 'days'),
    ]
  })

test('an engine without words for relative times gets them, in every language of the app', async () => {
  const { RelativeTimeFormat, Locale, ListFormat } = Intl
  // Has to come before the deletion, while the engine's own formatter still answers.
  const expected = say()
  try {
    for (const name of ['RelativeTimeFormat', 'Locale', 'ListFormat']) Reflect.deleteProperty(Intl, name)
    await import('.')
    // The module doesn't wait for its import of the words, so they may arrive a little later.
    await new Promise(process.nextTick)
    expect(say()).toEqual(expected)
    expect(new Intl.RelativeTimeFormat('pl').format(-2, 'days')).toBe('2 days ago') // as all else is in English
  } finally {
    // Runs after a failure too, so that Intl is whole again for whatever follows.
    Object.assign(Intl, { RelativeTimeFormat, Locale, ListFormat })
  }
})
