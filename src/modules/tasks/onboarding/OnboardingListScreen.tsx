/*
 * Shows the onboarding of the current employee as one list made of two sources: ordinary tasks,
 * and actions that come with the onboarding itself. The onboarding is loaded first, because its
 * ids select the tasks. The screen counts what is done in both and writes the numbers to
 * `tasksStore`, where the header around it reads them. Once everything is finished, a banner
 * stands above the list.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useCurrentAccessId, useCurrentEmployeeId } from '@/data/context'
import { TasksTaskStatusEnum } from '@/data/graphql/generated/enums/TasksTaskStatusEnum'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { tasksStore } from '@/orlim/stores/tasksStore'
import { Screen } from '@/orlim/templates/screen/Screen'

import { EmptyState } from '../components/EmptyState'
import { Light } from '../components/Light'
import { TasksListView } from '../components/TasksListView'
import { useOnboardingTasks, useTaskList } from '../records'
import { OnboardingCompleted } from './OnboardingCompleted'

export function OnboardingListScreen() {
  const onboarding = useOnboardingTasks(useCurrentEmployeeId())
  const { taskIds, actions, hasOnboarding } = onboarding
  // Waits for the onboarding, since `taskIds` are not settled before that. Search and status are
  // fixed, because this list offers no filters.
  const list = useTaskList({
    filters: { ids: taskIds, assigneeId: useCurrentAccessId(), search: '', status: TasksTaskStatusEnum.ALL },
    skip: onboarding.loading,
    completedLast: true,
  })
  // `TasksListView` reports this number through the setter it is given. Until it has done so,
  // actions count as open.
  const [actionsCompletedNumber, setActionsCompletedNumber] = useState(0)

  const { tasks } = list
  const isEmpty = tasks.length === 0 && actions.length === 0
  const total = tasks.length + actions.length
  // With 3 tasks, 2 of them having a `completedAt`, and 1 of 2 actions done, this gives 3 out of a
  // `total` of 5.
  const completed = tasks.filter(({ completedAt }) => completedAt).length + actionsCompletedNumber
  // The header counts what lies beside the items, too: a survey that still waits for its answers. Answered ones from
  // elsewhere make it more than all.
  const isFinished = hasOnboarding && onboarding.allItemsCompleted && completed >= total

  useEffect(() => {
    log(logEvents.onboardingTasks.showOnboarding)
    tasksStore().setOnboardingLoaded(true)
  }, [])
  // Runs again only when a number changes. With nothing in the list, `isShown` is false.
  useEffect(() => tasksStore().setTasksCount({ completed, total, isShown: total > 0 }), [completed, total])
  useEffect(() => {
    if (isFinished) log(logEvents.onboardingTasks.finishOnboarding)
  }, [isFinished])

  const isLoading = isEmpty && (onboarding.loading || list.loading)
  const hasFailed = onboarding.hasFailed || !!list.error
  const hasNothing = isEmpty && !isLoading && !hasFailed
  const renderTasks = () => {
    // Either source may have failed, so both are asked again. This is shown only when neither gave
    // anything; a partial result is listed in spite of the failure.
    if (isEmpty && hasFailed) return <LoadFailure onRetry={() => void (onboarding.retry(), list.refresh())} />
    if (isEmpty) return <EmptyState />
    return (
      <>
        {isFinished && (
          <View style={styles.completed}>
            <OnboardingCompleted />
          </View>
        )}
        <TasksListView
          tasks={tasks}
          actions={actions}
          setActionsCompletedNumber={setActionsCompletedNumber}
        />
      </>
    )
  }
  return (
    <Screen loading={isLoading} background={hasNothing || isFinished ? Light : undefined}>
      {renderTasks()}
    </Screen>
  )
}

const styles = StyleSheet.create({ completed: { marginBottom: dimensions.s24 } })
