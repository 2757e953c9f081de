/*
 * Shows how many leaves the calendar has for today, as a small card in the carousel. `countLeaves`
 * feeds both the number on the card and the emptiness check, so a card with "0" is reported as
 * empty. A press opens the bottom sheet with the leaves.
 */
import { router } from 'expo-router'
import { DateTime } from 'luxon'

import { useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import { TodayLeavesDocument, type TodayLeavesQuery } from '@/data/graphql/generated/operations/TodayLeaves'
import { getDayCalendarQueryVariables } from '@/modules/calendar'
import { type DataWidgetDescriptor, SliderWidgetComponent, type WidgetProps } from '@/modules/widgets'

const countLeaves = (answer?: TodayLeavesQuery) => answer?.calendar?.calendarEventsConnection.totalCount ?? 0

/** How many people are away. */
function TodayLeavesComponent({ data }: WidgetProps<TodayLeavesQuery>) {
  const { t } = useTranslation()
  return (
    <SliderWidgetComponent
      size="small"
      top={{ icon: 'time-off', color: 'radical1000' }}
      title={String(countLeaves(data))}
      subtitle={raiseFirstLetter(t('widgets.leaves.title'))}
    />
  )
}

export const todayLeaves: DataWidgetDescriptor = {
  name: 'TodayLeaves',
  group: 'TodayCarousel',
  categories: ['home'],
  weight: 'high',
  query: TodayLeavesDocument,
  // A function, so each request takes the current day instead of the day the module was loaded.
  queryVariables: () => getDayCalendarQueryVariables(DateTime.now()),
  afterFetch: (answer: TodayLeavesQuery) => ({ isEmpty: countLeaves(answer) === 0 }),
  component: TodayLeavesComponent,
  // The moment of the press goes along as a full ISO string, with time and offset, not as a bare
  // date.
  onPress: () =>
    router.navigate({ pathname: '/bottom-sheets/leaves', params: { date: DateTime.now().toISO() } }),
}
