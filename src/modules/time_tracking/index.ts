export {
  Breaks,
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
  useGetAttendanceBreakConfigurationsRange,
} from './breakConfigurations'
