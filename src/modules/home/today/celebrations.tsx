/*
 * Builds two small cards for today's carousel, one for birthdays and one for people on their first
 * day. Both share `celebrationWidget` for the behaviour and `celebrationCard` for the looks, and
 * differ in query, event type and title. The total in the answer decides whether a card shows and
 * which number it carries.
 */
import { router } from 'expo-router'
import { DateTime } from 'luxon'

import { useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import { isSocialSectionVisible } from '@/data/availability'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import {
  TodayBirthdaysDocument,
  type TodayBirthdaysQuery,
} from '@/data/graphql/generated/operations/TodayBirthdays'
import { TodayJoinersDocument } from '@/data/graphql/generated/operations/TodayJoiners'
import { getDayCalendarQueryVariables } from '@/modules/calendar'
import { type DataWidgetDescriptor, SliderWidgetComponent, type WidgetProps } from '@/modules/widgets'

/** Both kinds are asked for in the same form. */
type Celebrations = TodayBirthdaysQuery

/**
 * The server's total, not the length of `nodes`, so it may exceed the number of faces. A missing
 * answer counts as 0.
 */
const countOf = (answer?: Celebrations) => answer?.calendar?.calendarEventsConnection.totalCount ?? 0

/** Whose day it is: how many they are, and up to three faces. */
const celebrationCard = (kind: 'birthdays' | 'joiners') =>
  function CelebrationCard({ data }: WidgetProps<Celebrations>) {
    const { t } = useTranslation()
    const count = countOf(data)
    // Entries without an employee are left out: with a total of 5 and two such entries, the title
    // still says 5.
    const people = data?.calendar?.calendarEventsConnection.nodes.flatMap(({ employee }) => employee ?? [])
    const avatars = people?.map(({ fullName, access }) => ({ fullName: fullName ?? '', url: access?.avatar }))
    return (
      <SliderWidgetComponent
        size="small"
        top={{ avatars: avatars ?? [] }}
        title={String(count)}
        subtitle={raiseFirstLetter(t(`widgets.upcoming_celebrations.${kind}.new_title`, { count }))}
      />
    )
  }

const celebrationWidget = (type: CalendarValueObjectsEventTypeEnum) =>
  ({
    group: 'TodayCarousel',
    categories: ['home'],
    weight: 'high',
    shouldShow: isSocialSectionVisible,
    // Worked out at each call, so an app left open overnight asks for the new day.
    queryVariables: () => getDayCalendarQueryVariables(DateTime.now()),
    afterFetch: (answer: Celebrations) => ({ isEmpty: countOf(answer) === 0 }),
    onPress: () =>
      router.navigate({
        pathname: '/bottom-sheets/celebrations',
        params: { date: DateTime.now().toISODate(), type },
      }),
  }) satisfies Partial<DataWidgetDescriptor>

/**
 * `celebrationCard` is called once, at load. Calling it during a render would make a new component
 * type each time, and React would mount the card afresh.
 */
export const todayBirthdays: DataWidgetDescriptor = {
  ...celebrationWidget(CalendarValueObjectsEventTypeEnum.BIRTHDAY),
  name: 'TodayBirthdays',
  query: TodayBirthdaysDocument,
  component: celebrationCard('birthdays'),
}

/**
 * `FIRSTDAY` travels with the press as `type`, which tells the shared bottom sheet which of the
 * two celebrations to open.
 */
export const todayJoiners: DataWidgetDescriptor = {
  ...celebrationWidget(CalendarValueObjectsEventTypeEnum.FIRSTDAY),
  name: 'TodayJoiners',
  query: TodayJoinersDocument,
  component: celebrationCard('joiners'),
}
