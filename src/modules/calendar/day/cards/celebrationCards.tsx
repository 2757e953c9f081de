/*
 * Draws the three cards about people, for birthdays, new joiners and work anniversaries, through
 * one shared component that differs only in the part of the day it reads and the label it shows.
 * Each reads the day's cached answer by its bounds and disappears when nobody is counted.
 */
import { memo, useMemo } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { AvatarGroup } from '@/orlim/atoms/AvatarGroup'
import { SliderItemCard } from '@/orlim/cards/SliderItemCard'

import { type SummaryCardProps, useDaySummary } from './daySummary'

interface CelebrationsCardProps extends SummaryCardProps {
  celebrationKey: 'birthdays' | 'newJoiners' | 'workiversaries'
  text: 'screens.calendar.birthdays' | 'screens.calendar.new_joiners' | 'screens.calendar.anniversaries'
}

/** How many people celebrate, and up to three of their faces. */
function CelebrationsCard({ celebrationKey, text, from, to, ...cardProps }: CelebrationsCardProps) {
  const { t } = useTranslation()
  const celebrations = useDaySummary(celebrationKey, { from, to })
  // The faces are built anew only when this part of the answer changes. Someone without a name
  // gets an empty one, and a missing avatar leaves the url undefined.
  const faces = useMemo(() => {
    const people = celebrations?.nodes.map(({ employee }) => ({
      fullName: employee?.fullName ?? '',
      url: employee?.access?.avatar,
    }))
    return (
      <View style={fan}>
        <AvatarGroup avatars={people ?? []} />
      </View>
    )
  }, [celebrations])
  // This is the total the answer gives, not the number of nodes, so it can be larger than the
  // number of faces. The label gets it too, to choose singular or plural.
  const count = celebrations?.totalCount
  return count ? <SliderItemCard {...cardProps} count={count} text={t(text, { count })} top={faces} /> : null
}

/**
 * memo helps only while the bounds, the size and the handler stay the same between renders.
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
