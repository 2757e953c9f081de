import { useQuery } from '@apollo/client/react'
import { useLocalSearchParams } from 'expo-router'
import type { DateTime } from 'luxon'

import { formatDateWithLocale } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import { DayCalendarDocument } from '@/data/graphql/generated/operations/DayCalendar'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LongList } from '@/orlim/organisms/LongList'

import { DaySheet } from '../components/DaySheet'
import { getDayCalendarQueryVariables } from '../records/queryVariables'

const { BIRTHDAY, FIRSTDAY, WORKIVERSARY } = CalendarValueObjectsEventTypeEnum

function Celebrations({ day, type }: { day: DateTime; type?: string }) {
  const { t } = useTranslation()
  const { data, loading, error, refetch } = useQuery(DayCalendarDocument, {
    variables: getDayCalendarQueryVariables(day),
  })
  const calendar = data?.calendar
  const kinds = [
    { type: BIRTHDAY, title: t('screens.calendar.celebrations.birthday.label'), list: calendar?.birthdays },
    {
      type: WORKIVERSARY,
      title: t('screens.calendar.celebrations.anniversary.label'),
      list: calendar?.workiversaries,
    },
    {
      type: FIRSTDAY,
      title: t('screens.calendar.celebrations.new_joiner.label'),
      list: calendar?.newJoiners,
    },
  ]
  const isWanted = kinds.some(kind => kind.type === type) ? (kind: string) => kind === type : () => true
  return (
    <LongList
      sections={kinds
        .filter(kind => isWanted(kind.type))
        .map(({ title, list }) => ({ title, items: list?.nodes ?? [] }))}
      renderItem={({ item: { employee } }) => (
        <ListRow title={employee?.fullName ?? ''} avatar={{ avatarUri: employee?.access?.avatar }} />
      )}
      isLoading={loading}
      skeleton={<ListSkeleton start="avatar" />}
      empty={<CenteredMessage content={t('employees_filter.no_results')} />}
      hasFailed={error !== undefined}
      onRetry={refetch}
    />
  )
}

/** Whose day it is: everybody's, or that of one kind alone. */
export default function CelebrationsBS() {
  const { t } = useTranslation()
  const { type } = useLocalSearchParams<{ type?: string }>()
  const getTitle = (day: DateTime) =>
    t('screens.calendar.celebrations.title', {
      date: raiseFirstLetter(formatDateWithLocale(day, 'monthDay')),
    })
  return <DaySheet getTitle={getTitle} renderList={day => <Celebrations day={day} type={type} />} />
}
