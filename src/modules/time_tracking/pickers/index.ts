export { useEmployeeLocations } from './useEmployeeLocations'
