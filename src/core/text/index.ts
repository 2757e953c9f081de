export { fromCents, numberParser, salaryToCents, salaryToString, toCents } from './amounts'
export { minutesToText, minutesToTextLong } from './duration'
export { matchText } from './search'
export {
  bindMarks,
  capitalizeWords,
  hasSameWords,
  joinNames,
  longestWord,
  raiseFirstLetter,
  unicodeToString,
} from './words'
