export { Breaks } from './clockIn/Breaks'
export {
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
  useGetAttendanceBreakConfigurationsRange,
} from './records/breakConfigurations'
export { getBaseScreenParams } from './records/timesheet/baseScreenParams'
export { AnimatedPositionMap } from './clockIn/position/AnimatedPositionMap'
export { Accuracy, useWatchPosition } from './clockIn/position/useWatchPosition'
export type { HomeParams } from './records/homeParams'
export { timeTrackingWidgetModule } from './clockIn/module'
export { ClockIn } from './ClockIn'
export { clockInScreens } from './screens'
