export {
  type EditRequestAttributes,
  EditRequestCollection,
  EditRequestModel,
  editRequestStore,
  REQUEST_TYPE,
  type RequestType,
} from './EditRequestModel'
export { useFetchEditTimesheetRequest } from './useFetchEditTimesheetRequest'
export {
  useCreateEditTimesheetRequest,
  useDeleteEditTimesheetRequest,
  useUpdateEditTimesheetRequest,
} from './editRequestMutations'
