export { type DailyRow, DailyShiftRow } from './DailyShiftRow'
export { Dot, intToHex } from './Dot'
export { PendingTag } from './rowDetails'
export { TimesheetTag } from './TimesheetTag'
