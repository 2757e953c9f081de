/*
 * Shows the tasks assigned to the current access, narrowed by a status filter and a search text.
 * Both choices live in state here: `ScreenProvider` changes them through its callbacks, and they
 * go into `useTaskList` as filters with the next render. What comes back decides between the list,
 * a failure with a retry, and the empty state.
 */
import { useEffect, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { TasksTaskStatusEnum } from '@/data/graphql/generated/enums/TasksTaskStatusEnum'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { EmptyState } from '../components/EmptyState'
import { Light } from '../components/Light'
import { TasksListView } from '../components/TasksListView'
import { useTaskList } from '../records'

const { ALL, INCOMPLETED, COMPLETED } = TasksTaskStatusEnum
const states = [
  { value: ALL, labelKey: 'screens.tasks.search_filter.all' },
  { value: INCOMPLETED, labelKey: 'screens.tasks.search_filter.pending' },
  { value: COMPLETED, labelKey: 'screens.tasks.search_filter.completed' },
] as const

/** What somebody has to do, and has done. */
export default function TaskListWithProvider() {
  const { t } = useTranslation()
  const assigneeId = useCurrentAccessId()
  const [activeFilters, setActiveFilters] = useState<string[]>([ALL])
  const [search, setSearch] = useState('')
  // Only the first active filter counts. Looking it up in `states` turns a plain string back into
  // a known status, and an empty selection or an unknown value falls back to `ALL`.
  const status = states.find(({ value }) => value === activeFilters[0])?.value ?? ALL
  const { tasks, loading, error, refresh } = useTaskList({ filters: { assigneeId, search, status } })

  useEffect(() => {
    log(logEvents.onboardingTasks.showTasks)
  }, [])

  // Tasks that are already there stay on screen while others load; only an empty list shows the
  // loading state.
  const isLoading = loading && !tasks.length
  const hasNothing = !isLoading && !error && !tasks.length
  const renderTasks = () => {
    if (tasks.length) return <TasksListView tasks={tasks} />
    // Reached only without tasks, so an error that comes while some are held does not replace
    // them.
    return error ? <LoadFailure onRetry={refresh} /> : <EmptyState />
  }

  return (
    <ScreenProvider
      title={t('common.tasks')}
      filters={states.map(({ value, labelKey }) => ({
        value,
        label: t(labelKey),
        section: t('screens.tasks.status'),
      }))}
      activeFilters={activeFilters}
      onActiveFiltersChange={setActiveFilters}
      showFiltersOnTop
      searchEnabled
      onSearchChange={setSearch}
    >
      <Screen loading={isLoading} background={hasNothing ? Light : undefined}>
        {renderTasks()}
      </Screen>
    </ScreenProvider>
  )
}
