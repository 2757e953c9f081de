export { ALLOWANCE_TYPES, AllowanceModel, allowanceStore } from './allowances'
export { AllowanceStatModel, allowanceStatsStore } from './allowanceStats'
export { CalendarEventModel, calendarEventStore, CalendarEventTypes } from './calendarEvents'
export { Cycle } from './cycle'
export { HALF_DAY_TYPES, LeaveModel, TYPES, type LeaveUnit } from './leaves'
export { leaveStore } from './leaveStore'
export {
  FIXED_LEAVE_IDENTIFIERS,
  getLeaveTypeLabel,
  LeaveTypeCollection,
  LeaveTypeModel,
  leaveTypeStore,
} from './leaveTypes'
export { PolicyTimelineModel, policyTimelineStore, type PolicyTimelineItem } from './policyTimeline'
