import { useQuery } from '@apollo/client/react'
import { useCallback } from 'react'

import { fetchQuery, graphqlClient } from '@/data/graphql'
import { CountInboxNotificationsDocument } from '@/data/graphql/generated/operations/CountInboxNotifications'

interface CountOptions {
  /** Otherwise those that were read count, too. */
  onlyUnread: boolean
  skip?: boolean
}

export function useInboxNotificationCount({ onlyUnread, skip = false }: CountOptions) {
  const { data, loading, refetch } = useQuery(CountInboxNotificationsDocument, {
    variables: { onlyUnread },
    fetchPolicy: 'cache-first',
    skip,
  })
  return {
    count: data?.notifications?.inboxNotificationsConnection.totalCount ?? 0,
    isKnown: !!data,
    loading,
    /** A lost answer leaves the count as it was, until the next one. */
    refetch: useCallback(async () => {
      if (!skip) await refetch().catch(() => {})
    }, [refetch, skip]),
  }
}

/** Every place that shows the unread count follows. It stays as it is when the answer is lost. */
export const refreshUnreadCount = () =>
  fetchQuery(CountInboxNotificationsDocument, { onlyUnread: true }).catch(() => undefined)

/** Every place that shows the unread count follows, without asking again. */
export const changeCachedUnreadCount = (change: 1 | -1) =>
  void graphqlClient.cache.updateQuery(
    { query: CountInboxNotificationsDocument, variables: { onlyUnread: true } },
    counted => ({
      __typename: 'Query' as const,
      notifications: {
        __typename: 'notifications' as const,
        inboxNotificationsConnection: {
          __typename: 'NotificationsInboxNotificationsConnection' as const,
          totalCount: (counted?.notifications?.inboxNotificationsConnection.totalCount ?? 0) + change,
        },
      },
    }),
  )
