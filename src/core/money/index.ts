export {
  fromCents,
  fromNumberToString,
  intlFormat,
  numberParser,
  readNumber,
  readRate,
  toCents,
} from './money'
