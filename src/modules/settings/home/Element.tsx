import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { ListRow } from '@/orlim/molecules/ListRow'
import { VectorIcon, type VectorIconName } from '@/orlim/icons/VectorIcon'

/** A row of the menu. */
export interface SettingsMenuItem {
  title: string
  icon: VectorIconName
  /** Without it the row waits for an answer, and keeps its place meanwhile. */
  onPress?: () => void
  renderIf?: boolean
  withArrow?: boolean
  /** Whether the person has it could not be had: the row offers to ask again instead. */
  onRetry?: () => void
}

export const Element = ({ item, withArrow = true }: { item: SettingsMenuItem; withArrow?: boolean }) =>
  item.onRetry ? (
    <LoadFailure isPart onRetry={item.onRetry} />
  ) : (
    <ListRow
      title={item.title}
      leading={<VectorIcon icon={item.icon} color="grey800" />}
      hasArrow={withArrow}
      onPress={item.onPress}
    />
  )
