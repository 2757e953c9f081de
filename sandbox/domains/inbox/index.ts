/*
 * Answers the inbox's queries and mutations from the state beside it. The queries select the
 * caller's own records, and the resolvers per type then turn each record into what the app reads,
 * translating its texts on the way. The mutations change `read_at` on the stored notifications,
 * which is also what the unread filter looks at.
 */
import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain, Resolver } from '../../core/domain'
import { translate } from '../../core/texts'
import { inbox, type InboxRequest } from './state'

/**
 * Both mutations go through this filter as well, so nobody can mark another person's
 * notifications.
 */
const mine = (call: Call) =>
  inbox(call).notifications.filter(({ access_id }) => access_id === call.me.access.id)

/** What the platform has written is told in the reader's language. */
const told =
  <Field extends string>(field: Field): Resolver =>
  (record: Record<Field, unknown>, _args, call) =>
    translate(call, record[field])

interface Listing {
  onlyUnread?: boolean | null
  last?: number | null
  before?: string | null
}

export const domain: Domain = {
  resolvers: {
    notifications: {
      // Without `onlyUnread`, or with null, read ones are listed too. The filter runs before
      // paging, so a page is cut from the unread ones alone.
      inboxNotificationsConnection: (_source, { onlyUnread, ...paging }: Listing, call) =>
        connection(
          mine(call).filter(({ read_at }) => !onlyUnread || read_at === null),
          paging,
        ),
      requests: (_source, _args, call) =>
        inbox(call).requests.filter(({ access_id }) => access_id === call.me.access.id),
    },

    NotificationsInboxNotification: {
      title: told('title'),
      body: told('body'),
      webResourceUrl: ({ mobile_resource_url }: { mobile_resource_url: string | null }) =>
        mobile_resource_url,
    },

    NotificationsRequest: {
      text: told('text'),
      description: told('description'),
      // The app reads the second part: for an approval it is the place in the flow that this person fills.
      id: ({ id, type }: InboxRequest) => `${type.replaceAll('_', '-')}_${id}`,
      actionUrl: () => null,
      // A request without a page keeps its null instead of becoming an address that ends in
      // `null`.
      remoteUrl: ({ remote_url }: InboxRequest, _args, { origin }) =>
        remote_url && `${origin}/web${remote_url}`,
      resourceCreatedAt: ({ created_at }: InboxRequest) => created_at,
    },

    notificationsMutations: {
      markAsReadNotificationsInboxNotification: (
        _source,
        { sinceId, untilId }: { sinceId: number; untilId?: number },
        call,
      ) => {
        for (const notification of mine(call)) {
          // Both ends count: 6003 to 6005 marks three ids. Without `untilId` the range is open and
          // takes in everything from `sinceId` on.
          const isMeant = notification.id >= sinceId && notification.id <= (untilId ?? Infinity)
          // `??=` keeps the time of the first reading when a range covers notifications that were
          // read before.
          if (isMeant) notification.read_at ??= call.platform.now().toISOString()
        }
        return {}
      },
      markAsUnreadNotificationsInboxNotification: (_source, { id }: { id: number }, call) => {
        const notification = mine(call).find(candidate => candidate.id === id)
        if (!notification) return refusal('There is no such notification')
        notification.read_at = null
        return {}
      },
    },
  },
}
