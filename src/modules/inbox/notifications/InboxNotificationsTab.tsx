import { useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { dispatch, EventTypes } from '@/core/events'
import { useOnReturn } from '@/core/hooks'
import { LongList } from '@/orlim/organisms/LongList'

import { EmptyNotifications } from '../components/EmptyNotifications'
import { EntriesSkeleton } from '../components/EntriesSkeleton'
import { refreshUnreadCount } from '../records/useInboxNotificationCount'
import { refreshInboxNotifications, useInboxNotifications } from '../records/useInboxNotifications'
import { Notification } from './Notification'

interface InboxNotificationsTabProps {
  /** The counts are still to come. */
  loading: boolean
  unreadNotificationsCount: number
  totalNotificationsCount: number
}

export function InboxNotificationsTab({
  loading,
  unreadNotificationsCount,
  totalNotificationsCount,
}: InboxNotificationsTabProps) {
  const list = useInboxNotifications()

  // The list is of now, and so is the count above it: the last round may have been minutes ago.
  useEffect(() => void refreshUnreadCount(), [])
  const refresh = () => Promise.all([list.refresh(), refreshUnreadCount()])
  useOnReturn(refreshInboxNotifications)

  // The rounds go on while somebody reads: what they count has to be there as well.
  const lastCount = useRef<number>(undefined)
  useEffect(() => {
    if (loading) return
    if (unreadNotificationsCount > (lastCount.current ?? Infinity)) void refreshInboxNotifications()
    lastCount.current = unreadNotificationsCount
  }, [loading, unreadNotificationsCount])

  // The header's dot is asked about again at once, and not at the next round.
  useEffect(() => {
    if (unreadNotificationsCount === 0) dispatch({ type: EventTypes.INBOX_NOTIFICATIONS_READ })
  }, [unreadNotificationsCount])

  useEffect(() => {
    if (loading) return
    log(logEvents.inbox.notifications.notificationsShown, {
      number_unread_notifications: unreadNotificationsCount,
      number_notifications: totalNotificationsCount,
    })
    log(logEvents.inbox.viewInbox, { inbox_type: 'notifications' })
  }, [loading, unreadNotificationsCount, totalNotificationsCount])

  const isLoading = loading || list.loading
  return (
    <LongList
      items={isLoading ? [] : list.inboxNotifications}
      renderItem={({ item }) => <Notification key={item.id} notification={item} />}
      isLoading={isLoading}
      skeleton={<EntriesSkeleton />}
      empty={<EmptyNotifications />}
      onRefresh={refresh}
      isRefreshing={list.refreshing}
      nextPage={list.nextPage}
    />
  )
}
