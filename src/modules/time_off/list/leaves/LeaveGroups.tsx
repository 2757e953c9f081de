import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useDay } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import type { leaveStore, LeaveModel } from '@/data/stores/timeoff'
import { ListCard } from '@/orlim/atoms/ListCard'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { LeaveRow } from './LeaveRow'

interface LeaveGroupProps {
  title: string
  items: readonly LeaveModel[]
  /** Over, one way or the other: the days are grey. */
  disabled?: boolean
}

const LeaveGroup = ({ title, items, disabled = false }: LeaveGroupProps) => (
  <ListCard
    header={title}
    items={items}
    renderItem={({ item }) => <LeaveRow leave={item} disabled={disabled} />}
  />
)

/** Each group has a test of its own: a leave may stand in two of them, or in none. */
export const LeaveGroups = observer(function LeaveGroups({
  leaves,
}: {
  leaves: ReturnType<typeof leaveStore>
}) {
  const { t } = useTranslation()
  useDay() // what was to come yesterday may be over today
  return (
    <View style={styles.groups}>
      <LeaveGroup title={t('screens.timeoff_list.current')} items={leaves.currentLeaves} />
      <LeaveGroup title={t('screens.timeoff_list.upcoming')} items={leaves.upcomingLeaves} />
      <LeaveGroup title={t('screens.timeoff_list.past')} items={leaves.pastLeaves} disabled />
      <LeaveGroup title={t('screens.timeoff_list.rejected')} items={leaves.rejectedLeaves} disabled />
    </View>
  )
})

const styles = StyleSheet.create({ groups: { gap: dimensions.s16 } })
