/*
 * Turns expense groups into list sections and a row renderer, both taking a group's date from one
 * helper, so the time given for sectioning and the date on the row agree.
 */
import { stringToDate } from '@/core/dates'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useCurrentAccessLocale } from '@/data/context'

import { ExpenseRow } from '../components/rows/ExpenseRow'
import { toSections } from '../components/rows/sections'
import type { ExpenseGroup } from '../records/groups'

/**
 * Undefined while no review has been requested, so whatever uses it must cope with a missing date.
 */
const sentOn = ({ reviewRequestAt }: ExpenseGroup) =>
  reviewRequestAt ? stringToDate(reviewRequestAt, 'iso') : undefined

/** Groups in the same sections as the expenses, and their rows, which lead to what is in them. */
export function useGroupsList(groups: readonly ExpenseGroup[]) {
  const navigation = useStackNavigation()
  const locale = useCurrentAccessLocale()
  return {
    sections: toSections(groups, {
      status: ({ status }) => status ?? '',
      // Epoch milliseconds, or undefined for a group without a request.
      time: group => sentOn(group)?.toMillis(),
    }),
    // A press passes on only the group's id, not the group itself.
    renderItem: ({ item: group }: { item: ExpenseGroup }) => (
      <ExpenseRow
        title={group.name ?? ''}
        status={group.status}
        amount={group.amount}
        currency={group.currency}
        locale={locale}
        date={sentOn(group)}
        onPress={() => navigation.navigate(ROUTES.expensableGroupDetailScreen, { groupId: group.id })}
      />
    ),
  }
}
