export {
  checkShiftHasInconsistencies,
  groupInconsistenciesByDate,
  type Inconsistency,
  type InconsistencyMap,
  type InconsistencyRecord,
} from './grouping'
export { getInconsistenciesCalloutCopies } from './copies'
export { useShiftInconsistencies } from './useShiftInconsistencies'
