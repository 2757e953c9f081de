/*
 * Translates between names and places: the active identifier becomes an index for `Tabs`, and the
 * index of a pressed tab becomes an identifier again for the caller. No state is held here, so a
 * press changes nothing on screen until the caller passes another `activeTab`.
 */
import { StyleSheet } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'
import { Tabs } from './Tabs'

interface SegmentedControlProps<Identifier extends string> {
  tabs: readonly { identifier: Identifier; title: string }[]
  /**
   * A name that is not among the tabs gives -1, which leaves every tab inactive.
   */
  activeTab: Identifier
  onPressTab: (identifier: Identifier) => void
}

/** Tabs that are known by name. */
export const SegmentedControl = <Identifier extends string>({
  tabs,
  activeTab,
  onPressTab,
}: SegmentedControlProps<Identifier>) => (
  <Tabs
    tabs={tabs.map(({ title }) => title)}
    activeTab={tabs.findIndex(({ identifier }) => identifier === activeTab)}
    showSeparator={false}
    tabStyle={{ view: styles.tab }}
    activeTabStyle={{ view: styles.activeTab, text: styles.activeText }}
    onPressTab={index => tabs[index] && onPressTab(tabs[index].identifier)}
  />
)

/**
 * Laid over the styles of `Tabs`: the border narrows from 4 to 2, and the active tab turns light
 * with dark text.
 */
const styles = StyleSheet.create({
  tab: { borderWidth: 2, borderColor: colors.grey400 },
  activeTab: { borderColor: colors.grey400, backgroundColor: colors.grey000 },
  activeText: { color: colors.grey1000 },
})
