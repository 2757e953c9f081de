/*
 * Puts the company events of today into the carousel, one card each. `companyEvents` fetches up to
 * three posts, keeps those that `isOfToday` accepts and attaches each to a copy of `companyEvent`.
 * That inner descriptor then supplies the sorting value, draws the card and opens the post on a
 * press.
 */
import { DateTime } from 'luxon'

import { dateTimeToTimeString, isDateTimeInBetween, isDateTimeToday } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { navigationRef, ROUTES } from '@/core/navigation'
import { isSocialSectionVisible } from '@/data/availability'
import {
  CompanyEventsDocument,
  type CompanyEventsQuery,
} from '@/data/graphql/generated/operations/CompanyEvents'
import {
  type DataWidgetDescriptor,
  SliderWidgetComponent,
  type SuperWidgetDescriptor,
  type WidgetProps,
} from '@/modules/widgets'

type EventPost = Pick<
  NonNullable<CompanyEventsQuery['posts']>['postsConnection']['nodes'][number],
  'id' | 'title' | 'startsAt' | 'endsAt'
>

function CompanyEventComponent({ data: event }: WidgetProps<EventPost>) {
  const { t } = useTranslation()
  // Without a start there is neither a date tile nor a time to draw.
  if (!event?.startsAt) return null
  const start = DateTime.fromISO(event.startsAt)
  return (
    <SliderWidgetComponent
      top={{ date: start }}
      title={event.title ?? t('widgets.next_company_event.title')}
      subtitle={dateTimeToTimeString(start)}
    />
  )
}

/** Whether an event begins today, or is going on right now. */
export function isOfToday({ startsAt, endsAt }: Pick<EventPost, 'startsAt' | 'endsAt'>): boolean {
  if (!startsAt) return false
  const from = DateTime.fromISO(startsAt)
  // Comes before the look at the end, so an event from 08:00 to 09:00 still counts at noon. One
  // that began yesterday goes on to the check below and fails it if it has no end.
  if (isDateTimeToday(from)) return true
  return (
    Boolean(endsAt) &&
    isDateTimeInBetween({ datetime: DateTime.now(), from, to: DateTime.fromISO(endsAt ?? '') })
  )
}

const companyEvent: DataWidgetDescriptor = {
  name: 'CompanyEvent',
  categories: ['home'],
  weight: 'high',
  larger: true,
  // Sorts by the start in milliseconds. `isEmpty` is plainly false because the filter in
  // `companyEvents` has already dropped the events that don't belong.
  afterFetch: ({ startsAt }: EventPost) => ({
    isEmpty: false,
    sortingValue: startsAt ? DateTime.fromISO(startsAt).toMillis() : undefined,
  }),
  component: CompanyEventComponent,
  onPress: ({ id }: EventPost) => navigationRef.navigate(ROUTES.postShow, { id }),
}

/** A card for each event of the company. It looks only at the three that start last. */
export const companyEvents: SuperWidgetDescriptor = {
  name: 'CompanyEvents',
  group: 'TodayCarousel',
  categories: ['home'],
  weight: 'highest',
  shouldShow: isSocialSectionVisible,
  query: CompanyEventsDocument,
  queryVariables: { first: 3 },
  dataWidget: companyEvent,
  // If two of three fetched events are of today, two widgets come out; missing `posts` give an
  // empty list.
  afterFetch: ({ posts }: CompanyEventsQuery) => ({
    widgets: (posts?.postsConnection.nodes ?? [])
      .filter(isOfToday)
      .map(event => ({ ...companyEvent, data: event })),
  }),
}
