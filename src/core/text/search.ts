/** Letters that are no basic letter with a mark on it, so that taking marks off would leave them as they are. */
const SPELLED_OUT: Partial<Record<string, string>> = {
  ß: 'ss',
  æ: 'ae',
  ð: 'd',
  ø: 'o',
  þ: 'th',
  đ: 'd',
  ħ: 'h',
  ı: 'i',
  ĳ: 'ij',
  ĸ: 'k',
  ŀ: 'l',
  ł: 'l',
  ŉ: 'n',
  ŋ: 'n',
  œ: 'oe',
  ŧ: 't',
  ſ: 's',
}

/** The text as it is compared in a search: without capitals and accents. */
export const normalizeText = (text: string) =>
  text
    .toLowerCase()
    .replace(/[ß-ſ]/g, letter => SPELLED_OUT[letter] ?? letter.normalize('NFD'))
    .replace(/[\u0300-\u036f]/g, '')

export const matchText = (search: string, text: string) => normalizeText(text).includes(normalizeText(search))
