export {
  checkShiftHasInconsistencies,
  type ClockInInconsistencies,
  groupInconsistenciesByDate,
  groupInconsistenciesByEmployeeId,
  type Inconsistency,
  type InconsistencyMap,
  type InconsistencyRecord,
  type InconsistencyType,
  isClockInInconsistencies,
  isTTInconsistencies,
  type TTInconsistencies,
} from './grouping'
export { getCopiesByType, getInconsistenciesCalloutCopies, type InconsistencyCopy } from './copies'
export { useShiftInconsistencies } from './useShiftInconsistencies'
