export { type DailyRow, DailyShiftRow } from './DailyShiftRow'
export { Dot, intToHex, TagDot } from './Dot'
export { DetailsWithStatus, EditRequestDetails, PendingTag, ShiftRowDetails } from './rowDetails'
export { TAG_HEIGHT, TAG_WIDTH, TimesheetTag } from './TimesheetTag'
