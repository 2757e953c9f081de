import { fetchQuery, graphqlClient } from '@/data/graphql'
import type { InboxRequestListItemFragment } from '@/data/graphql/generated/fragments/InboxRequestListItem'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'

/**
 * Takes what has been answered, signed or filled in out of the inbox: its list may be a while on its way, or lost, and would
 * ask for it again. What the platform goes on asking for comes back with the next list.
 */
export const dropInboxRequests = (isAnswered: (request: InboxRequestListItemFragment) => boolean) =>
  void graphqlClient.cache.updateQuery({ query: ListInboxRequestsDocument }, known => {
    if (!known?.notifications) return known
    const requests = known.notifications.requests.filter(request => !isAnswered(request))
    return { ...known, notifications: { ...known.notifications, requests } }
  })

/** Whoever shows the list follows. It stays as it is when the answer is lost. */
export const refreshInboxRequests = () => fetchQuery(ListInboxRequestsDocument).catch(() => undefined)
