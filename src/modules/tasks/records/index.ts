export {
  EmployeeDataCollectionProvider,
  useEmployeeDataCollectionProvider,
} from './EmployeeDataCollectionProvider'
export { OpenFirstTaskProvider, useOpenFirstTask } from './OpenFirstTaskProvider'
export { refetchAfterResolve, runRefetches } from './refetchAfterResolve'
export { TaskFile, useTaskFileDocuments, useTaskFiles } from './taskFiles'
export { useBulkUploadTaskDocuments, useDeleteFile } from './useBulkUploadTaskDocuments'
export { BaseTask, TaskDetail, TaskDetailInfo, TaskListItem } from './taskRecords'
export { rememberResolved, useResolveTask } from './useResolveTask'
export { useOnboardingTasks } from './useOnboardingTasks'
export { useTaskDetailInfo, useWorkflowOwner } from './useTaskDetailInfo'
export { useTaskDetails } from './useTaskDetails'
export { useTaskDocument } from './useTaskDocument'
export { refreshOnboarding, refreshTaskLists, useTaskList } from './useTaskList'
