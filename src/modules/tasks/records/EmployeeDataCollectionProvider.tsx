/*
 * Loads where a task comes from and then the person it concerns, and gives both to the children
 * through a context. The second step depends on the first, which supplies the employee's id. Until
 * they are settled the `loader` stands in for the children, so the hook at the end is for
 * components below the provider.
 */
import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, type ReactNode, useContext } from 'react'

import { useAsyncData } from '@/core/hooks'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'

import type { TaskDetailInfo } from './taskRecords'
import { useTaskDetailInfo } from './useTaskDetailInfo'

interface EmployeeDataCollection {
  taskDetailInfo: TaskDetailInfo | undefined
  /**
   * Always false for the children, since they are not rendered while it is true.
   */
  loadingTaskDetailInfo: boolean
  /** The person that the task is about. */
  affectee: EmployeeModel | undefined
}

const EmployeeDataCollectionContext = createContext<EmployeeDataCollection | undefined>(undefined)

interface ProviderProps {
  taskId: number
  /** Shows until both are there. */
  loader: ReactNode
}

/** What a task's screen has to know around the task itself: where it comes from, and whom it concerns. */
export const EmployeeDataCollectionProvider = observer(function EmployeeDataCollectionProvider({
  taskId,
  loader,
  children,
}: PropsWithChildren<ProviderProps>) {
  const { task: taskDetailInfo, loading: loadingTaskDetailInfo } = useTaskDetailInfo(taskId)
  const employeeId = taskDetailInfo?.employeeId
  // Fetches only for its effect on the store; the result itself is not used. A failure is
  // swallowed, so the children then render with whatever the store has, possibly no `affectee`.
  // Without an id nothing is requested.
  const { loading: isFetching } = useAsyncData(
    async () =>
      employeeId &&
      employeeStore()
        .getEmployee(employeeId)
        .catch(() => undefined),
    [employeeId],
  )
  const affectee = employeeId ? employeeStore().get(employeeId) : undefined

  // Somebody whom the store already knows is shown at once, while the fetch goes on behind.
  if (loadingTaskDetailInfo || (isFetching && !affectee)) return loader
  return (
    <EmployeeDataCollectionContext value={{ taskDetailInfo, loadingTaskDetailInfo, affectee }}>
      {children}
    </EmployeeDataCollectionContext>
  )
})

export function useEmployeeDataCollectionProvider(): EmployeeDataCollection {
  const value = useContext(EmployeeDataCollectionContext)
  if (!value) {
    throw new Error('useEmployeeDataCollectionProvider must be used within a EmployeeDataCollectionProvider')
  }
  return value
}
