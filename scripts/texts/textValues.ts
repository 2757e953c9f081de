/** The placeholders as they are written, "{{ count }}" or "%{count}", in order and with repeats. */
export const placeholders = (text: string) => text.match(/\{\{\s*\w+\s*\}\}|%\{\w+\}/g) ?? []

const placeholderNames = (text: string) =>
  placeholders(text).map(placeholder => placeholder.replace(/\W/g, ''))

const pluralMember = /^(.+)_(one|other|zero)$/

/**
 * For every key that takes values, their names and types as TypeScript. A plural family is listed under its
 * base key, which callers use with a `count`, and its members stay readable under their own keys.
 */
export function describeTextValues(texts: Record<string, string>) {
  const described = new Map<string, string>()

  const describe = (key: string, members: string[], count: '' | 'count: number' | 'count?: number') => {
    const names = new Set(members.flatMap(member => placeholderNames(texts[member] ?? '')))
    names.delete('count')
    const fields = [...(count ? [count] : []), ...[...names].sort().map(name => `${name}: TextValue`)]
    if (fields.length > 0) described.set(key, `{ ${fields.join('; ')} }`)
  }

  const families = new Map<string, string[]>()
  for (const key of Object.keys(texts)) {
    const base = pluralMember.exec(key)?.[1]
    if (base && isFamily(base, texts)) families.set(base, [...(families.get(base) ?? []), key])
  }
  for (const [key, text] of Object.entries(texts)) {
    if (!families.has(key))
      describe(key, [key], placeholderNames(text).includes('count') ? 'count: number' : '')
  }
  for (const [base, members] of families) {
    const all = base in texts ? [base, ...members] : members
    const showsCount = placeholderNames(texts[base] ?? '').includes('count')
    // A bare word such as "day" can be read without a count; a text that shows the count can't.
    describe(base, all, base in texts && !showsCount ? 'count?: number' : 'count: number')
  }
  return [...described].sort(([a], [b]) => (a < b ? -1 : 1))
}

/** "book_other" alone is a key of its own ("Book other space"), no plural. */
const isFamily = (base: string, texts: Record<string, string>) =>
  `${base}_other` in texts && (base in texts || `${base}_one` in texts)

export const writeTextValues = (texts: Record<string, string>) =>
  [
    '// Generated from en.json by scripts/texts/generate.ts: the values that each text takes.',
    '',
    'export type TextValue = string | number',
    '',
    'export interface TextValues {',
    ...describeTextValues(texts).map(([key, fields]) => `  '${key}': ${fields}`),
    '}',
    '',
  ].join('\n')
