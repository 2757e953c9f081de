import { usePaginatedListQuery } from '@/data/graphql'
import type { InboxNotificationListItemFragment } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { ListInboxNotificationsDocument } from '@/data/graphql/generated/operations/ListInboxNotifications'

import { InboxNotificationListItemModel } from './InboxNotificationListItemModel'
import { useListLoading } from './waits'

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
    loading: useListLoading(loading && items.length === 0),
    hasFailed: error !== undefined,
  }
}
