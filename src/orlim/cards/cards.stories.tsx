import { DateTime } from 'luxon'
import { View } from 'react-native'

import { AvatarGroup } from '@/orlim/atoms/AvatarGroup'
import { Tag } from '@/orlim/atoms/Tag'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { HorizontalCardSkeleton, SliderItemCardSkeleton } from './cardSkeletons'
import { DayIcon } from './DayIcon'
import { HorizontalCard } from './HorizontalCard'
import { SliderItemCard } from './SliderItemCard'

const day = DateTime.fromISO('2026-03-05')
const row = { flexDirection: 'row', gap: spacing.sm } as const
const fan = (
  <View style={{ marginVertical: -12, transform: [{ scale: 0.65 }] }}>
    <AvatarGroup
      avatars={[{ fullName: 'Ada Lovelace' }, { fullName: 'Carlos Ruiz' }, { fullName: 'Émile Zola' }]}
    />
  </View>
)

export const cards = new StoryCollection('Calendar cards', ScrollViewContainer).add('All', () => (
  <View style={{ gap: spacing.md }}>
    <View style={row}>
      <DayIcon date={day} size="small" />
      <DayIcon date={day} />
      <DayIcon date={day} size="medium_with_borders" />
      <DayIcon date={day} disabled />
    </View>
    <HorizontalCard
      id="1"
      title="Weiterbildung: Arbeitssicherheit im Bürogebäude und unterwegs"
      subtitle="09:00 - 10:30"
      right={<DayIcon date={day} />}
      onPress={() => {}}
    />
    <HorizontalCard
      id="2"
      title="Summer party"
      subtitle="All day"
      right={<Tag content="Event" color="indigo800" fontSize="12" />}
    />
    <View style={row}>
      <SliderItemCard count={5} text="Birthdays" top={fan} onPress={() => {}} />
      <SliderItemCard expanded count={1} text="New joiner" top={fan} />
      <SliderItemCardSkeleton />
    </View>
    <HorizontalCardSkeleton />
  </View>
))
