import { useDebounce } from '@/core/hooks'
import { usePaginatedListQuery } from '@/data/graphql'
import type { InboxNotificationListItemFragment } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { ListInboxNotificationsDocument } from '@/data/graphql/generated/operations/ListInboxNotifications'

import { InboxNotificationListItemModel } from './InboxNotificationListItemModel'
import { LOADER_LINGERS_FOR } from './loaderLingersFor'

/** The platform pages backwards, and gives each page oldest first. */
const toNewestFirst = (nodes: readonly InboxNotificationListItemFragment[]) =>
  nodes.map(node => new InboxNotificationListItemModel(node)).sort((one, other) => other.id - one.id)

export function useInboxNotifications(variables?: Record<string, unknown>) {
  const {
    items,
    loading,
    error,
    totalResults: _total,
    networkStatus: _status,
    ...list
  } = usePaginatedListQuery({
    query: ListInboxNotificationsDocument,
    root: 'notifications',
    queryName: 'inboxNotificationsConnection',
    variables: { ...variables, perPage: 10 },
    formatter: toNewestFirst,
  })
  return {
    ...list,
    inboxNotifications: items,
    loading: useDebounce({
      value: loading && items.length === 0,
      delay: LOADER_LINGERS_FOR,
      notDelayIf: true,
    }),
    hasFailed: error !== undefined,
  }
}
