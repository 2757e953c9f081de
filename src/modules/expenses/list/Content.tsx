/*
 * Shows the expenses of a month and, if groups are enabled, a second tab with the groups. The data
 * arrives through props; the only state kept here is which tab is open. Two hooks turn the
 * expenses and the groups into list props, and both lists share the refreshing and the skeleton.
 * Each list has its own loading and failure flags, so one can be ready while the other still
 * waits.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { columnStyle, screenDimens } from '@/orlim/foundations/tokens'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { SegmentedControl } from '@/orlim/molecules/SegmentedControl'
import { LongList } from '@/orlim/organisms/LongList'

import { useExpensablesList } from '../components/rows/useExpensablesList'
import type { useData } from './useData'
import { useGroupsList } from './useGroupsList'

/**
 * Taken from what useData returns, so a renamed or retyped field there shows up here as a type
 * error. Only canAdd comes from the screen.
 */
type ContentProps = Pick<
  ReturnType<typeof useData>,
  | 'expensables'
  | 'groups'
  | 'missing'
  | 'isLoading'
  | 'isRefreshing'
  | 'hasFailed'
  | 'onRefresh'
  | 'expensableGroupsEnabled'
> & { canAdd: boolean }

/** The month's expenses and, behind a second tab, its groups. */
export const Content = observer(function Content({
  expensables,
  groups: { groups, loading: areGroupsLoading, hasFailed: haveGroupsFailed },
  missing,
  isLoading,
  isRefreshing,
  hasFailed,
  onRefresh,
  expensableGroupsEnabled,
  canAdd,
}: ContentProps) {
  const { t } = useTranslation()
  const [activeTab, setActiveTab] = useState<'expensables' | 'groups'>('expensables')
  // Both lists are prepared whichever tab is open, because hooks must run in the same order on
  // every render.
  const expensablesList = useExpensablesList(expensables)
  const groupsList = useGroupsList(groups)

  // A number that is not known yet would be a wrong one.
  const tabs = [
    {
      identifier: 'expensables' as const,
      title:
        isLoading || hasFailed
          ? t('common.expenses')
          : t('screens.expenses_list.tabs.expensables', { count: expensables.length }),
    },
    {
      identifier: 'groups' as const,
      title:
        areGroupsLoading || haveGroupsFailed
          ? t('screens.expenses_group.add_to_group.groups')
          : t('screens.expenses_list.tabs.groups', { count: groups.length }),
    },
  ]
  // Used for empty expenses, and for empty groups too when the user can't add any: inviting them
  // to make a group would lead nowhere.
  const noExpenses = t('screens.expenses_group.detail.empty_state.no_expenses')
  // Spread after the props of each list, so these values win if both name the same one.
  const shared = {
    onRefresh,
    isRefreshing,
    skeleton: (
      <View style={styles.skeleton}>
        <ListSkeleton hasTag rows={6} />
      </View>
    ),
  }
  // The different keys make React mount a fresh list when the tab changes instead of reusing the
  // other one with its inner state. If groups are disabled, the expenses are shown whatever tab
  // was chosen before. The note about missing parts appears only above expenses that are there;
  // with none, the list speaks for itself.
  return (
    <>
      {expensableGroupsEnabled && (
        <View style={styles.tabs}>
          <SegmentedControl tabs={tabs} activeTab={activeTab} onPressTab={setActiveTab} />
        </View>
      )}
      {expensables.length > 0 && <MissingParts questions={missing} />}
      {expensableGroupsEnabled && activeTab === 'groups' ? (
        <LongList
          key="groups"
          {...groupsList}
          {...shared}
          empty={
            <CenteredMessage content={canAdd ? t('screens.expenses_group.new.description') : noExpenses} />
          }
          isLoading={areGroupsLoading}
          hasFailed={haveGroupsFailed}
        />
      ) : (
        <LongList
          key="expensables"
          {...expensablesList}
          {...shared}
          empty={<CenteredMessage content={noExpenses} />}
          isLoading={isLoading}
          hasFailed={hasFailed}
        />
      )}
    </>
  )
})

/**
 * Lines the tabs up with the column and leaves the skeleton room at the top.
 */
const styles = StyleSheet.create({
  tabs: { ...columnStyle, paddingHorizontal: screenDimens.horizontalSpacing },
  skeleton: { paddingTop: dimensions.s48 }, // the heading of the first section
})
