/*
 * Frames a loaded task with its title, an info button and the main action. That action closes a
 * single task directly, or goes through useDataCollectionAction where data is collected. Both ways
 * and the signature share one useSingleRun, so isBusy covers them together. Failures of resolve
 * are told in a toast, those of resolveSigned are not.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { TasksTaskTypeEnum } from '@/data/graphql/generated/enums/TasksTaskTypeEnum'
import { TasksValueObjectsTaskIdentifierEnum } from '@/data/graphql/generated/enums/TasksValueObjectsTaskIdentifierEnum'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { type TaskDetail, taskUploads, useOpenFirstTask, useResolveTask } from '../records'
import { Content } from './Content'
import { TaskDetailInfoScreen } from './info/TaskDetailInfoScreen'
import { useDataCollectionAction } from './useDataCollectionAction'

export const TaskDetailWithProvider = observer(function TaskDetailWithProvider({
  task,
}: {
  task: TaskDetail
}) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const leaveScreen = useLeaveScreen()
  // Type and identifier are read from the route's parameters, not from the task.
  const { type, task_identifier: identifier } = useScreenParams(ROUTES.taskDetailScreen)
  const { toggle, openModal } = useOpenFirstTask()
  const { resolveTask } = useResolveTask(task.type)
  const { isBusy, run } = useSingleRun()
  const infoSheet = useRef<BottomSheetHandle>(null)

  // Takes back an earlier failure toast, closes the task and leaves. A falsy answer from
  // resolveTask still leaves the screen, just without the modal; an error keeps it open, so that
  // the button can be pressed again.
  const resolve = async () => {
    tellFailure.takeBack()
    try {
      const hasResolved = await resolveTask({ id: task.id, done: true })
      if (hasResolved && toggle) openModal()
      leaveScreen()
    } catch {
      tellFailure()
    }
  }
  /** If the line is lost, the next opening of the task closes it. */
  const resolveSigned = () => run(() => resolveTask({ id: task.id, done: true }).catch(() => undefined))
  const dataCollection = useDataCollectionAction({ task, resolve, run })

  // The others are resolved by what they ask for: an upload, a signature.
  const isShared = identifier === TasksValueObjectsTaskIdentifierEnum.SHARED_AND_SINGLE
  const isSingle = type === TasksTaskTypeEnum.SINGLE_TASK
  // A single task loses its button once it is completed. Data collection asks its own hook
  // instead, which may decide otherwise.
  const isOffered = isSingle
    ? !task.completedAt
    : type === TasksTaskTypeEnum.DATA_COLLECTION && dataCollection.isOffered
  // Whoever closes a task believes that its papers have arrived.
  const isLoading = isBusy || loadingStore().loading || taskUploads().isRunning(task.id)
  // The save title can show for data collection alone: a completed single task keeps its button
  // just while busy, and then it reads as loading.
  const title = task.completedAt ? t('screens.tasks.details.cta.save') : t('screens.tasks.details.cta.done')

  // A single task has no form to check, so isValid counts for data collection. As isBusy also
  // shows the button, it appears, locked, while a signature is being passed on, unless the task is
  // shared.
  return (
    <ScreenProvider
      title={t('screens.tasks.details.title')}
      actions={[
        {
          value: 'open-info',
          icon: 'info-circle-line',
          label: t('screens.tasks.details.modal.title'),
          // The ref is null until the sheet is mounted.
          onPress: () => infoSheet.current?.open(),
        },
      ]}
      ctaTitle={isLoading ? t('common.loading') : title}
      ctaEnabled={!isLoading && (isSingle || dataCollection.isValid)}
      // While its lists are asked again the task is done already, and its button still at work.
      showCTA={!isShared && (isOffered || isBusy)}
      onPressCTA={isSingle ? () => run(resolve) : dataCollection.save}
    >
      <Screen>
        <Content task={task} onSigned={resolveSigned} />
        <TaskDetailInfoScreen ref={infoSheet} />
      </Screen>
    </ScreenProvider>
  )
})
