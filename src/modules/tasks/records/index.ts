export {
  EmployeeDataCollectionProvider,
  useEmployeeDataCollectionProvider,
} from './EmployeeDataCollectionProvider'
export { OpenFirstTaskProvider, useOpenFirstTask } from './OpenFirstTaskProvider'
export { refetchAfterResolve, runRefetches } from './refetchAfterResolve'
export { BaseTask, TaskDetail, TaskDetailInfo, TaskListItem } from './taskRecords'
export { rememberResolved, useResolveTask } from './useResolveTask'
export { useTaskDetailInfo, useWorkflowOwner } from './useTaskDetailInfo'
export { useTaskDetails } from './useTaskDetails'
export { refreshTaskLists, useTaskList } from './useTaskList'
