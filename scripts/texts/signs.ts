/** Values and addresses follow no rules of writing. */
const wordsOf = (text: string) => text.replace(/https?:\/\/\S+|\{\{.*?\}\}|%\{.*?\}/g, '0')

const count = (text: string, sign: string) => text.split(sign).length - 1

/** Each language's own rules of writing that a script can hold. */
const RULES: Record<string, { fault: string; isBroken: (text: string) => boolean }> = {
  ca: {
    fault: 'the "l·l" needs its middle dot',
    isBroken: text => /l[.•∙‧-]l|\b(sol?lic|cancel?la|instal?la|il?limit)/i.test(text),
  },
  de: { fault: 'a blank before a sign', isBroken: text => /\s[?!:;]/.test(text) },
  el: {
    // A Latin "A" looks like a Greek one, but is read aloud and searched for as another letter.
    fault: 'no Greek letters, or Latin ones among them',
    isBroken: text =>
      !/\p{Script=Greek}/u.test(text) ||
      /\p{Script=Greek}\p{Script=Latin}|\p{Script=Latin}\p{Script=Greek}/u.test(text),
  },
  es: { fault: 'a question needs its "¿"', isBroken: text => count(text, '?') !== count(text, '¿') },
  fr: { fault: 'no blank before a sign', isBroken: text => /[^\s?!][?!:;]/.test(text) },
}

/** Here French is written without the blank, as the non-profit companies have it. */
const WITHOUT_BLANK = new Set([
  'common.greetings.afternoon',
  'common.greetings.evening',
  'common.greetings.morning',
  'nps.feedback.passive.description',
  'nps.feedback.promoter.title',
  'screens.clock_in.rest_time_modal.break_minimum_description',
  'screens.clockin.copy_description',
])

/** Paths of articles are no sentences. */
const isAddress = (key: string) => key.startsWith('help_center_urls.')

export function findWrongSigns(code: string, texts: Record<string, string>, asInEnglish: string[] = []) {
  const rule = RULES[code.split('-')[0] ?? '']
  if (!rule) return []
  const untranslated = new Set(asInEnglish)
  return Object.entries(texts).flatMap(([key, text]) => {
    if (untranslated.has(key) || isAddress(key) || (code === 'fr-ng' && WITHOUT_BLANK.has(key))) return []
    return rule.isBroken(wordsOf(text)) ? `${code} ${key}: ${rule.fault}` : []
  })
}
