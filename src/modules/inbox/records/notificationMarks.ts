import { useFragment, useMutation } from '@apollo/client/react'
import { useRef } from 'react'

import { graphqlClient } from '@/data/graphql'
import { InboxNotificationListItemFragmentDoc } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { MarkInboxNotificationAsReadDocument } from '@/data/graphql/generated/operations/MarkInboxNotificationAsRead'
import { MarkInboxNotificationAsUnreadDocument } from '@/data/graphql/generated/operations/MarkInboxNotificationAsUnread'
import { currentSession, hasEndedSince, hasSucceeded, joinErrors } from '@/data/http'

import { changeCachedUnreadCount } from './useInboxNotificationCount'

const toCacheId = (id: number) => `NotificationsInboxNotification:${id}`

/** As the cached record says, which follows each mark at once; one that was never loaded counts as unread. */
export function useInboxNotificationIsRead(id: number): boolean {
  const { data } = useFragment({ fragment: InboxNotificationListItemFragmentDoc, from: toCacheId(id) })
  return Boolean(data.readAt)
}

/** The list and the count may have been asked again before the mark's own answer came: then they know of it. */
function showMark(id: number, isRead: boolean) {
  let isKnown = false
  const change = (readAt: unknown) => {
    isKnown = Boolean(readAt) === isRead
    if (isKnown) return readAt
    return isRead ? Date.now() : null
  }
  graphqlClient.cache.modify({ id: toCacheId(id), fields: { readAt: change } })
  if (!isKnown) changeCachedUnreadCount(isRead ? -1 : 1)
}

/** Lets one call run at a time; those that come meanwhile are dropped. */
function useOneAtATime(
  mark: (id: number) => Promise<{ errors: readonly object[] | null } | null | undefined>,
) {
  const isRunning = useRef(false)
  return async (id: number, onTaken: () => void) => {
    if (isRunning.current) return
    isRunning.current = true
    const session = currentSession()
    try {
      const payload = await mark(id)
      if (!hasSucceeded(payload)) throw new Error(joinErrors(payload?.errors) || 'The mark was not taken')
      if (!hasEndedSince(session)) onTaken() // the next person has a count of their own
    } finally {
      isRunning.current = false
    }
  }
}

/** Marks a notification on the platform, and then wherever it shows. A refused mark rejects and changes nothing. */
export function useInboxNotificationActions() {
  const [sendRead, { loading: isMarkingRead }] = useMutation(MarkInboxNotificationAsReadDocument)
  const [sendUnread, { loading: isMarkingUnread }] = useMutation(MarkInboxNotificationAsUnreadDocument)

  const markRead = useOneAtATime(async id => {
    const { data } = await sendRead({ variables: { sinceId: id, untilId: id } }) // it takes a range
    return data?.notificationsMutations?.markAsReadNotificationsInboxNotification
  })
  const markUnread = useOneAtATime(async id => {
    const { data } = await sendUnread({ variables: { id } })
    return data?.notificationsMutations?.markAsUnreadNotificationsInboxNotification
  })

  return {
    markInboxNotificationAsRead: (id: number) => markRead(id, () => showMark(id, true)),
    markInboxNotificationAsUnread: (id: number) => markUnread(id, () => showMark(id, false)),
    loading: isMarkingRead || isMarkingUnread,
  }
}
