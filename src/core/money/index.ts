export { fromCents, fromNumberToString, intlFormat, numberParser, toCents } from './money'
