export {
  Breaks,
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
  useGetAttendanceBreakConfigurationsRange,
} from './breakConfigurations'
export { AnimatedPositionMap } from './position/AnimatedPositionMap'
export { Accuracy, useWatchPosition } from './position/useWatchPosition'
export { timeTrackingWidgetModule } from './clockIn/module'
