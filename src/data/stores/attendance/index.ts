export { BreakSettingModel, breakSettingStore } from './breakSettings'
export { CalendarCollection, CalendarDayModel, calendarStore } from './calendarDays'
export { isRecorded } from './clockActions'
export { momentsAt, spanAt, timeOfEndNow } from './clockTimes'
export {
  EmployeesSettingCollection,
  EmployeesSettingModel,
  employeesSettingStore,
  ForgotClockOutOption,
} from './employeesSettings'
export {
  buildShiftFromOpenShift,
  fetchOpenShift,
  firstOpenShift,
  OpenShiftModel,
  readBegunShift,
} from './openShift'
export {
  OvertimeRequestCollection,
  OvertimeRequestModel,
  overtimeRequestStore,
  STATUS,
} from './overtimeRequests'
export { PeriodModel, periodStore } from './periods'
export { PresenceModel, presenceStore } from './presences'
export {
  DEFAULT_DAILY_HOURS,
  ScheduleDistributionModel,
  scheduleDistributionStore,
} from './scheduleDistributions'
export {
  isWorkLocationType,
  ShiftCollection,
  ShiftModel,
  shiftStore,
  Source,
  WorkLocationTypes,
  type ShiftAttributes,
  type WorkLocationType,
} from './shifts'
export { expectShift } from './shiftZones'
export { WorkScheduleModel, workScheduleStore } from './workSchedules'
