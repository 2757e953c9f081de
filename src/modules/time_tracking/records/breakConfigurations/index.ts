export {
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
} from './ClockInBreakConfigurationsProvider'
export { findBreak } from './findBreak'
export {
  type BreakConfiguration,
  type DayBreakConfiguration,
  useGetAttendanceBreakConfigurationsRange,
} from './queries'
