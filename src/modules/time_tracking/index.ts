export {
  Breaks,
  ClockInBreakConfigurationsProvider,
  useClockInBreakConfigurations,
  useGetAttendanceBreakConfigurationsRange,
} from './breakConfigurations'
export { getBaseScreenParams } from './context/baseScreenParams'
export { AnimatedPositionMap } from './position/AnimatedPositionMap'
export { Accuracy, useWatchPosition } from './position/useWatchPosition'
export type { HomeParams } from './clockIn/homeParams'
export { timeTrackingWidgetModule } from './clockIn/module'
export { ClockIn } from './stack/ClockIn'
export { ClockInNavigatorScreens } from './stack/routes'
