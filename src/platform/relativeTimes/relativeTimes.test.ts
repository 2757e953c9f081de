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
  const { RelativeTimeFormat } = Intl
  const expected = say()
  try {
    Reflect.deleteProperty(Intl, 'RelativeTimeFormat')
    await import('.')
    await new Promise(process.nextTick)
    expect(Intl.RelativeTimeFormat).not.toBe(RelativeTimeFormat)
    expect(say()).toEqual(expected)
  } finally {
    Object.assign(Intl, { RelativeTimeFormat })
  }
})
