import type { DateTime } from 'luxon'

import { dateToBackendString, formatStringDatetime, stringToDate } from '@/core/dates'
import { i18n } from '@/core/i18n'
import type { InboxRequestListItemFragment } from '@/data/graphql/generated/fragments/InboxRequestListItem'

export type DueState = 'overdue' | 'due-today' | 'upcoming'

/** Something that waits for the person's answer. */
export class InboxRequestListItemModel {
  /** Parts joined by "_". The second one names the place that the person fills in an approval. */
  readonly id
  readonly type
  readonly text
  readonly description
  /** The day, in the phone's own time. */
  readonly dueDate: DateTime | undefined
  readonly dueState: DueState | undefined
  readonly actionUrl
  readonly icon
  /** The page that completes it: where a document is signed or filled in. */
  readonly remoteUrl
  /** Whose picture stands for it. */
  readonly avatarAccessIdentifier
  /** What the answer is about: a set of questions, or an approval. */
  readonly resourceIdentifier
  readonly resourceCreatedAt: DateTime | undefined
  /** When it came up, in words of the interface language. */
  readonly displayDate

  constructor(request: InboxRequestListItemFragment, today: string) {
    this.id = request.id
    this.type = request.type ?? undefined
    this.text = request.text ?? ''
    this.description = request.description ?? undefined
    const dueDate = stringToDate(request.dueDate)
    if (dueDate.isValid) {
      const day = dateToBackendString(dueDate)
      this.dueDate = dueDate
      this.dueState = day < today ? 'overdue' : day === today ? 'due-today' : 'upcoming'
    }
    this.actionUrl = request.actionUrl ?? undefined
    this.icon = request.icon ?? undefined
    this.remoteUrl = request.remoteUrl ?? undefined
    this.avatarAccessIdentifier = request.avatarAccessIdentifier ?? undefined
    this.resourceIdentifier = request.resourceIdentifier ?? undefined
    const createdAt = stringToDate(request.resourceCreatedAt, 'iso')
    if (createdAt.isValid) this.resourceCreatedAt = createdAt
    this.displayDate = request.resourceCreatedAt
      ? formatStringDatetime(request.resourceCreatedAt, 'longDate')
      : undefined
  }

  /** As "2 days ago", in the interface language. */
  get dueAgo(): string | undefined {
    return this.dueDate?.setLocale(i18n.locale).toRelative() ?? undefined
  }
}

const compare = <Value extends number | string>(one: Value, other: Value) =>
  one < other ? -1 : one > other ? 1 : 0

const toTime = (date: DateTime | undefined, missing: number) => date?.toMillis() ?? missing

/** What is due first comes first, what is never due comes last; of the same day, the newest. */
export const sortByUrgency = (requests: readonly InboxRequestListItemModel[]) =>
  [...requests].sort(
    (one, other) =>
      compare(toTime(one.dueDate, Infinity), toTime(other.dueDate, Infinity)) ||
      compare(toTime(other.resourceCreatedAt, 0), toTime(one.resourceCreatedAt, 0)) ||
      compare(one.text, other.text),
  )
