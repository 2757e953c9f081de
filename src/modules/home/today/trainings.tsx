/*
 * Makes cards for the TodayCarousel group out of training sessions. Each session of the answer is
 * first boiled down to the few values that a card needs, among them a line with its times of
 * today. Sessions for which that line is empty are dropped, and the rest are paired with a copy of
 * the card descriptor, which sorts them and opens the training.
 */
import { DateTime } from 'luxon'

import { dateTimeToTimeString, isDateTimeToday, shortenFullHours } from '@/core/dates'
import { t } from '@/core/i18n'
import { navigationRef, ROUTES } from '@/core/navigation'
import { raiseFirstLetter } from '@/core/text'
import { getCurrentAccessId } from '@/data/context'
import {
  TodayTrainingsDocument,
  type TodayTrainingsQuery,
} from '@/data/graphql/generated/operations/TodayTrainings'
import {
  type DataWidgetDescriptor,
  SliderWidgetComponent,
  type SuperWidgetDescriptor,
  type WidgetProps,
} from '@/modules/widgets'

/**
 * Both the trainings and a node can be null in the answer. Here they are not, so a node has to be
 * checked before it goes to `toCard`.
 */
type Session = NonNullable<
  NonNullable<TodayTrainingsQuery['trainings']>['sessionsConnection']['edges'][number]['node']
>

interface TrainingSessionCardData {
  title: string
  subtitle: string
  /**
   * Missing when the session comes without a training; a press on the card then does nothing.
   */
  trainingId?: number
  sessionId: number
  sortingValue?: number
}

const TrainingSessionComponent = ({ data }: WidgetProps<TrainingSessionCardData>) =>
  data ? (
    <SliderWidgetComponent
      top={{ icon: 'academic-cap', color: 'indigo800' }}
      title={data.title}
      subtitle={data.subtitle}
    />
  ) : null

/** The times of a session that fall on today, or nothing. Full hours are short where the clock has twelve of them. */
export function describeTimes(start: DateTime | undefined, end: DateTime | undefined): string {
  // A time on another day becomes an empty string. From 22:00 yesterday to 10:00 today, only the
  // end is left, and the text says that it finishes at 10:00. From 9:00 to 11:00 today, both are
  // joined by a dash. From 20:00 today until tomorrow, the start stands alone.
  const startTime = start && isDateTimeToday(start) ? dateTimeToTimeString(start) : ''
  const endTime = end && isDateTimeToday(end) ? dateTimeToTimeString(end) : ''
  const text =
    endTime && !startTime
      ? `${raiseFirstLetter(t('common.finishing_at'))} ${endTime}`
      : [startTime, endTime].filter(Boolean).join(' - ')
  return shortenFullHours(text)
}

/**
 * A missing moment stays undefined and isn't parsed. Cards sort by their end, even where that
 * falls on a later day and so isn't in the subtitle.
 */
function toCard({ id, name, startsAt, endsAt, training }: Session): TrainingSessionCardData {
  const [start, end] = [startsAt, endsAt].map(moment => (moment ? DateTime.fromISO(moment) : undefined))
  return {
    title: name ?? '',
    subtitle: describeTimes(start, end),
    trainingId: training?.id,
    sessionId: id,
    sortingValue: end?.toMillis(),
  }
}

const trainingSession: DataWidgetDescriptor = {
  name: 'TrainingSession',
  categories: ['home'],
  weight: 'high',
  larger: true,
  afterFetch: ({ sortingValue }: TrainingSessionCardData) => ({ isEmpty: false, sortingValue }),
  component: TrainingSessionComponent,
  onPress: ({ trainingId, sessionId }: TrainingSessionCardData) => {
    if (trainingId) navigationRef.navigate(ROUTES.trainingDetail, { id: trainingId, sessionId })
  },
}

/** A card for each of the person's training sessions that begins or ends today. */
export const todayTrainings: SuperWidgetDescriptor = {
  name: 'TodayTrainings',
  group: 'TodayCarousel',
  categories: ['home'],
  weight: 'highest',
  query: TodayTrainingsDocument,
  queryVariables: () => ({ accessId: getCurrentAccessId() }),
  dataWidget: trainingSession,
  // The cards are made before the filter, as it goes by their subtitle. A session that runs from
  // yesterday until tomorrow has an empty one and gets no card.
  afterFetch: ({ trainings }: TodayTrainingsQuery) => ({
    widgets: (trainings?.sessionsConnection.edges ?? [])
      .flatMap(({ node }) => (node ? toCard(node) : []))
      .filter(({ subtitle }) => subtitle)
      .map(card => ({ ...trainingSession, data: card })),
  }),
}
