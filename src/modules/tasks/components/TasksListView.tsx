import { StyleSheet } from 'react-native'

import { ListCard } from '@/orlim/atoms/ListCard'

import type { TaskListItem } from '../records'
import { SurveyList } from './SurveyList'
import { TaskRow } from './TaskRow'

interface TasksListViewProps {
  tasks: readonly TaskListItem[]
  /** The surveys that an onboarding has sent. Their card stands on top, joined to that of the tasks. */
  actions?: readonly unknown[]
  setActionsCompletedNumber?: (count: number) => void
}

export const TasksListView = ({ tasks, actions, setActionsCompletedNumber }: TasksListViewProps) => (
  <>
    {actions && setActionsCompletedNumber && (
      <SurveyList setActionsCompletedNumber={setActionsCompletedNumber} />
    )}
    <ListCard
      items={tasks}
      renderItem={({ item }) => <TaskRow task={item} />}
      contentStyle={actions?.length ? styles.joined : undefined}
    />
  </>
)

const styles = StyleSheet.create({
  joined: { marginTop: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
})
