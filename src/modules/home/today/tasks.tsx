/*
 * Shows the number of tasks due today on one small card of the TodayCarousel group. The same count
 * fills the title and decides whether the widget is empty, so the two can't disagree.
 */
import { useTranslation } from '@/core/i18n'
import { safeTabNavigation } from '@/core/navigation'
import { getCurrentAccessId } from '@/data/context'
import {
  TasksDueTodayDocument,
  type TasksDueTodayQuery,
} from '@/data/graphql/generated/operations/TasksDueToday'
import { type DataWidgetDescriptor, SliderWidgetComponent, type WidgetProps } from '@/modules/widgets'

/**
 * No answer yet and an answer without tasks both count as 0.
 */
const countTasks = (answer?: TasksDueTodayQuery) => answer?.tasks?.tasksConnection.totalCount ?? 0

function TasksDueTodayComponent({ data }: WidgetProps<TasksDueTodayQuery>) {
  const { t } = useTranslation()
  return (
    <SliderWidgetComponent
      size="small"
      top={{ icon: 'check-circle-line', color: 'tangerine1000' }}
      title={String(countTasks(data))}
      subtitle={t('widgets.tasks_due_today.title')}
    />
  )
}

export const tasksDueToday: DataWidgetDescriptor = {
  name: 'TasksDueToday',
  group: 'TodayCarousel',
  categories: ['home'],
  weight: 'high',
  query: TasksDueTodayDocument,
  // Reads the access id at each call and not once on import, so it belongs to whoever is current
  // then.
  queryVariables: () => ({ assigneeId: getCurrentAccessId() }),
  afterFetch: (answer: TasksDueTodayQuery) => ({ isEmpty: countTasks(answer) === 0 }),
  component: TasksDueTodayComponent,
  onPress: () => safeTabNavigation('tasks'),
}
