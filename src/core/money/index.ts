export {
  fromCents,
  fromNumberToString,
  intlFormat,
  numberParser,
  readNumber,
  readRate,
  toCents,
  writeNumber,
} from './money'
