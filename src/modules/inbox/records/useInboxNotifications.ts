import { fetchQuery, usePaginatedListQuery } from '@/data/graphql'
import type { InboxNotificationListItemFragment } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { ListInboxNotificationsDocument } from '@/data/graphql/generated/operations/ListInboxNotifications'

import { InboxNotificationListItemModel } from './InboxNotificationListItemModel'
import { useListLoading } from './waits'

/** The platform pages backwards, and gives each page oldest first. */
const toNewestFirst = (nodes: readonly InboxNotificationListItemFragment[]) =>
  nodes.map(node => new InboxNotificationListItemModel(node)).sort((one, other) => other.id - one.id)

const FIRST_PAGE = { perPage: 10 }

export function useInboxNotifications() {
  const { items, loading, refresh, refreshing, nextPage } = usePaginatedListQuery({
    query: ListInboxNotificationsDocument,
    root: 'notifications',
    queryName: 'inboxNotificationsConnection',
    variables: FIRST_PAGE,
    formatter: toNewestFirst,
  })
  return {
    inboxNotifications: items,
    loading: useListLoading(loading),
    refresh,
    refreshing,
    nextPage,
  }
}

/** Whoever shows the list follows, and keeps its further pages. It stays as it is when the answer is lost. */
export const refreshInboxNotifications = () =>
  fetchQuery(ListInboxNotificationsDocument, FIRST_PAGE).catch(() => undefined)
