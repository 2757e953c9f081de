import { useEffect } from 'react'

import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { EmployeeDataCollectionProvider, useTaskDetails } from '../records'
import { TaskDetailWithProvider } from './TaskDetailWithProvider'

/** One task. Where there is none, nobody stays. */
export default function TaskDetailWithFormProvider() {
  const { t } = useTranslation()
  const { id, type, task_identifier: identifier } = useScreenParams(ROUTES.taskDetailScreen)
  const leaveScreen = useEffectEvent(useLeaveScreen())
  const { task, loading, hasFailed, retry } = useTaskDetails(Number(id), type, identifier)
  useOnReturn(retry) // colleagues may have finished it
  const isMissing = !task && !loading && !hasFailed

  useEffect(() => {
    if (isMissing) leaveScreen()
  }, [isMissing])

  if (!task) {
    return (
      <ScreenProvider title={t('screens.tasks.details.title')}>
        <Screen loading={!hasFailed}>
          <LoadFailure onRetry={retry} />
        </Screen>
      </ScreenProvider>
    )
  }
  return (
    // A link opens another task in the same screen: what was typed for one person stays out of the next one's record.
    <EmployeeDataCollectionProvider
      key={task.id}
      taskId={task.id}
      employeeId={task.dataCollectionData?.employeeId}
    >
      <TaskDetailWithProvider task={task} />
    </EmployeeDataCollectionProvider>
  )
}
