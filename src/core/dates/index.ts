export { check24Hours, generateTimeText, readTimeOfDay, setTimeFormat } from './clock'
export {
  dateTimeToTimeString,
  dateToLocaleFormat,
  formatBackendDateToMonthYear,
  formatDateWithLocale,
  formatStringDatetime,
  shortenFullHours,
  timeToString,
  timeToStringWithTimezone,
} from './dateTexts'
export {
  getDayAndOffset,
  getTodayDateTime,
  getWeekdayDates,
  hasWeekdaysWithinDateRange,
  isDateTimeInBetween,
  isDateTimeToday,
  isDateTimeTomorrow,
  isDateTimeYesterday,
} from './days'
export { getFirstWeekday } from './firstWeekday'
export { getDatetimeLabel, getMonthsInRange, monthAbbreviationText, monthBesideDay } from './months'
export { dateFormatByLocale, dateFormatWithTimeByLocale, DateToStringFormat } from './patterns'
export {
  backendStringToJSDate,
  dateToBackendFormat,
  dateToBackendString,
  StringToDateFormat,
  stringToDate,
} from './platformDates'
export { followTimeZone, updateTimeZone } from './timeZone'
export {
  ALL_WEEKDAYS,
  getLocalizedWeekdays,
  WEEK_DAYS,
  WEEKEND_DAYS,
  weekdayAbbreviation,
  weekdayText,
} from './weekdays'
