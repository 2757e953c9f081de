/*
 * Draws the small cards that sum up a day's birthdays, new joiners and work anniversaries. The
 * three exported cards differ only in the group they read and the text they show, and
 * `CelebrationsCard` does the work for them. It takes `from` and `to` for the query and passes the
 * remaining props to `SliderItemCard`.
 */
import { useQuery } from '@apollo/client/react'
import { memo } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import {
  DayCalendarDocument,
  type DayCalendarQueryVariables,
} from '@/data/graphql/generated/operations/DayCalendar'
import { AvatarGroup } from '@/orlim/atoms/AvatarGroup'
import { SliderItemCard } from '@/orlim/cards/SliderItemCard'

interface SummaryCardProps extends DayCalendarQueryVariables {
  onPress?: () => void
  expanded?: boolean
}

/**
 * The two have to fit together: the types alone would allow the birthdays with the text for new
 * joiners.
 */
interface CelebrationsCardProps extends SummaryCardProps {
  celebrationKey: 'birthdays' | 'newJoiners' | 'workiversaries'
  text: 'screens.calendar.birthdays' | 'screens.calendar.new_joiners' | 'screens.calendar.anniversaries'
}

/** How many people celebrate, and up to three of their faces. It shows what is known of the day, and asks nothing. */
function CelebrationsCard({ celebrationKey, text, from, to, ...cardProps }: CelebrationsCardProps) {
  const { t } = useTranslation()
  // `cache-only` leaves `data` undefined until something else has fetched the day with matching
  // variables. The card appears by itself once that answer is in the cache.
  const { data } = useQuery(DayCalendarDocument, { variables: { from, to }, fetchPolicy: 'cache-only' })
  const celebrations = data?.calendar?.[celebrationKey]
  const count = celebrations?.totalCount ?? 0
  // Nothing known and nobody celebrating look the same: no card.
  if (!celebrations || count === 0) return null
  // The faces come from `nodes` but the number from `totalCount`, so the number doesn't depend on
  // how many nodes were fetched.
  const avatars = celebrations.nodes.map(({ employee }) => ({
    fullName: employee?.fullName ?? '',
    url: employee?.access?.avatar,
  }))
  return (
    <SliderItemCard
      {...cardProps}
      count={count}
      text={t(text, { count })}
      top={
        <View style={fan}>
          <AvatarGroup avatars={avatars} />
        </View>
      }
    />
  )
}

/**
 * `memo` compares the props one by one. A parent that passes a new `onPress` function on each
 * render makes the card render each time as well.
 */
export const BirthdaysCard = memo((props: SummaryCardProps) => (
  <CelebrationsCard {...props} celebrationKey="birthdays" text="screens.calendar.birthdays" />
))

export const NewJoinersCard = memo((props: SummaryCardProps) => (
  <CelebrationsCard {...props} celebrationKey="newJoiners" text="screens.calendar.new_joiners" />
))

export const WorkiversariesCard = memo((props: SummaryCardProps) => (
  <CelebrationsCard {...props} celebrationKey="workiversaries" text="screens.calendar.anniversaries" />
))

/** The fan is as large as a home card; here it has less room. */
const fan = { marginVertical: -12, transform: [{ scale: 0.65 }] }
