export { useCreateEditTimesheetRequest } from './editRequestMutations'
