export {
  formatDecimalParams,
  fromCents,
  numberParser,
  salaryToCents,
  salaryToString,
  toCents,
} from './amounts'
export { minutesToText, minutesToTextLong } from './duration'
export { matchText, normalizeText } from './search'
export {
  bindMarks,
  capitalizeWords,
  hasSameWords,
  longestWord,
  raiseFirstLetter,
  unicodeToString,
} from './words'
