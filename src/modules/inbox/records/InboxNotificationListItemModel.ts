import { formatStringDatetime, stringToDate } from '@/core/dates'
import type { InboxNotificationListItemFragment } from '@/data/graphql/generated/fragments/InboxNotificationListItem'

/** A notification as its list shows it, but for whether it was read: that changes while it stands there. */
export class InboxNotificationListItemModel {
  readonly id
  readonly title
  readonly body
  readonly readAt
  readonly createdAt
  /** In words of the interface language. */
  readonly displayDate
  readonly webResourceUrl
  /** Where in the app the thing is that it speaks of. */
  readonly mobileResourceUrl
  readonly notifier

  constructor(notification: InboxNotificationListItemFragment) {
    this.id = notification.id
    this.title = notification.title ?? ''
    this.body = notification.body ?? ''
    this.readAt = notification.readAt
    this.createdAt = stringToDate(notification.createdAt, 'iso')
    this.displayDate = formatStringDatetime(notification.createdAt, 'longDate')
    this.webResourceUrl = notification.webResourceUrl ?? undefined
    this.mobileResourceUrl = notification.mobileResourceUrl ?? undefined
    this.notifier = notification.notifier
  }
}
