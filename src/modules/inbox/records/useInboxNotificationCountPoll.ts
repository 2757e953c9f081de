/*
 * Asks for the unread count at set moments and tells the header store whether there is any. While
 * skip is set the timer and listeners stay, but their refetch does nothing.
 */
import { useEffect } from 'react'

import { EventTypes, useSubscribe } from '@/core/events'
import { usePoll, useReturnToApp } from '@/core/hooks'
import { headerStore } from '@/orlim/stores/headerStore'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useInboxNotificationCount } from './useInboxNotificationCount'

const THREE_MINUTES = 180_000

/** Keeps the count of unread notifications fresh, and with it the dot on the header's inbox button. */
export function useInboxNotificationCountPoll({ skip = false } = {}): boolean {
  const { count, refetch } = useInboxNotificationCount({ onlyUnread: true, skip })
  const hasUnread = count > 0
  useEffect(() => headerStore().setShowBadge(hasUnread), [hasUnread])

  const ask = useEffectEvent(() => void refetch())
  // Asks once on mount, even where the cache already holds a count that cache-first would settle
  // for.
  useEffect(() => ask(), [])
  usePoll(refetch, THREE_MINUTES)
  useReturnToApp(refetch)
  useSubscribe(EventTypes.INBOX_NOTIFICATIONS_READ, refetch)
  return hasUnread
}
