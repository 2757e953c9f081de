import { useFragment } from '@apollo/client/react'

import { useSingleRun } from '@/core/hooks'
import { graphqlClient, mutate } from '@/data/graphql'
import { InboxNotificationListItemFragmentDoc } from '@/data/graphql/generated/fragments/InboxNotificationListItem'
import { MarkInboxNotificationAsReadDocument } from '@/data/graphql/generated/operations/MarkInboxNotificationAsRead'
import { MarkInboxNotificationAsUnreadDocument } from '@/data/graphql/generated/operations/MarkInboxNotificationAsUnread'
import { currentSession, hasEndedSince, requireSuccess } from '@/data/http'

import { changeCachedUnreadCount } from './useInboxNotificationCount'

const toCacheId = (id: number) => `NotificationsInboxNotification:${id}`

/** As the cached record says, which follows each mark at once; one that was never loaded counts as unread. */
export function useInboxNotificationIsRead(id: number): boolean {
  const { data } = useFragment({ fragment: InboxNotificationListItemFragmentDoc, from: toCacheId(id) })
  return Boolean(data.readAt)
}

/** Shows a mark, and counts it, unless list and count were loaded anew before its answer came: then they have it already. */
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

/** Sends one mark at a time, and shows it once the platform has taken it. A refused one rejects and changes nothing. */
function useMark(isRead: boolean, send: (id: number) => Promise<object | null | undefined>) {
  const { isBusy, run } = useSingleRun()
  const mark = (id: number) =>
    run(async () => {
      const session = currentSession()
      requireSuccess(await send(id))
      if (!hasEndedSince(session)) showMark(id, isRead) // the next person has a count of their own
    })
  return { isBusy, mark }
}

/** Marks a notification on the platform, and then wherever it shows. */
export function useInboxNotificationActions() {
  const read = useMark(true, async id => {
    const range = { sinceId: id, untilId: id }
    const data = await mutate(MarkInboxNotificationAsReadDocument, range, { isQuestion: true })
    return data?.notificationsMutations?.markAsReadNotificationsInboxNotification
  })
  const unread = useMark(false, async id => {
    const data = await mutate(MarkInboxNotificationAsUnreadDocument, { id }, { isQuestion: true })
    return data?.notificationsMutations?.markAsUnreadNotificationsInboxNotification
  })

  return {
    markInboxNotificationAsRead: read.mark,
    markInboxNotificationAsUnread: unread.mark,
    loading: read.isBusy || unread.isBusy,
  }
}
