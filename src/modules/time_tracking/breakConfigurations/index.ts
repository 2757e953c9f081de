export { Breaks } from './Breaks'
export {
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
} from './ClockInBreakConfigurationsProvider'
export {
  type BreakConfiguration,
  type DayBreakConfiguration,
  useGetAttendanceBreakConfigurationsRange,
} from './queries'
