export {
  EditRequestCollection,
  EditRequestModel,
  editRequestStore,
  REQUEST_TYPE,
  type RequestType,
} from './EditRequestModel'
export { useFetchEditTimesheetRequest } from './useFetchEditTimesheetRequest'
export { useEditRequestMutations } from './editRequestMutations'
