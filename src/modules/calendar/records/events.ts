import { DateTime } from 'luxon'

import { dateTimeToTimeString, shortenFullHours, timeToString } from '@/core/dates'
import { i18n } from '@/core/i18n'
import { getEmployeeTimezone } from '@/data/context'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import type { CompanyEventCardDataFragment } from '@/data/graphql/generated/fragments/CompanyEventCardData'
import type { TrainingCardDataFragment } from '@/data/graphql/generated/fragments/TrainingCardData'

const { POST, TRAININGSESSION } = CalendarValueObjectsEventTypeEnum

const toDateTime = (moment: string | null) => DateTime.fromISO(moment ?? '')

/** Work happens by the clock of the workplace, wherever the phone is: that clock tells the day as well as the time. */
export const atWorkplace = (moment: string | null) =>
  toDateTime(moment).setZone(getEmployeeTimezone() ?? 'default')

export const toWorkplaceTime = (moment: string | null) => timeToString(i18n.language, atWorkplace(moment))

/** What the card of a company event says. One without a title or a start has none. */
export function normalizeCompanyEvent({ id, post, startsAt }: CompanyEventCardDataFragment) {
  const subtitle = toWorkplaceTime(startsAt)
  if (!post?.title || !subtitle) return undefined
  return { id, type: POST, startsAt: atWorkplace(startsAt), title: post.title, subtitle, post }
}

/** What the card of a training session says: when it ends only matters on the same day. */
export function normalizeTraining({ id, startsAt, trainingSession }: TrainingCardDataFragment) {
  if (!trainingSession) return undefined
  const start = toDateTime(trainingSession.startsAt ?? startsAt)
  const end = toDateTime(trainingSession.endsAt)
  const times = end.hasSame(start, 'day') ? [start, end] : [start]
  return {
    id,
    type: TRAININGSESSION,
    startsAt: toDateTime(startsAt),
    title: trainingSession.name ?? '',
    subtitle: shortenFullHours(times.map(dateTimeToTimeString).join(' - ')),
    trainingId: trainingSession.training?.id,
    trainingSessionId: trainingSession.id,
  }
}
