export {
  EmployeePermissionsModel,
  EmployeesPermissionsCollection,
  employeesPermissionsStore,
} from './employeesPermissions'
export { PlannedBreak, PlannedBreakCollection } from './plannedBreaks'
export { PlannedShiftCollection, PlannedShiftModel, shiftsStore, type SwapEntry } from './plannedShifts'
export { leavesStore, PlanningLeaveCollection, PlanningLeaveModel } from './planningLeaves'
export {
  PLANNING_TOOL,
  PlanningVersionCollection,
  PlanningVersionModel,
  planningVersionsStore,
} from './planningVersions'
export { RestDayCollection, RestDayModel, restDaysStore } from './restDays'
export { ShiftConflictModel, ShiftConflictsCollection, shiftConflictsStore } from './shiftConflicts'
export { fetchShiftEmployees, getShiftEmployee, ShiftEmployeeListItemModel } from './shiftEmployees'
export { SwapShiftCollection, SwapShiftModel, swapShiftsStore } from './swapShifts'
