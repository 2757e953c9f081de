/*
 * Shows the cards in the catalogue with fixed sample data, as two collections of one story each.
 * The first puts day leaves, rows, slider items and skeletons beneath each other; the second goes
 * through the cards with and without picture, date and border. The samples below are shared
 * between the cards, and handlers that do nothing are there to make a card pressable.
 */
import { DateTime } from 'luxon'
import { View } from 'react-native'

import { AvatarGroup } from '@/orlim/atoms/AvatarGroup'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { HorizontalCardSkeleton, SliderItemCardSkeleton } from './cardSkeletons'
import { DayIcon } from './DayIcon'
import { HorizontalCard } from './HorizontalCard'
import { PressableCard } from './PressableCard'
import { SliderItemCard } from './SliderItemCard'

/**
 * A fixed day keeps the leaves the same whenever they are drawn: March and 5.
 */
const day = DateTime.fromISO('2026-03-05')
const row = { flexDirection: 'row', gap: spacing.sm } as const
/**
 * A transform shrinks the drawing but not the room it takes in the layout. The negative margins
 * take back 12 above and below, so the smaller avatars don't push the number down.
 */
const fan = (
  <View style={{ marginVertical: -12, transform: [{ scale: 0.65 }] }}>
    <AvatarGroup
      avatars={[{ fullName: 'Ada Lovelace' }, { fullName: 'Carlos Ruiz' }, { fullName: 'Émile Zola' }]}
    />
  </View>
)

/**
 * The first row has an id and a handler and can be pressed, the second lacks the handler and is
 * merely drawn. The long title shows how a single line is cut beside the leaf.
 */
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

/** A drawing that needs no network. */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400" fill="#07A2AD"/><circle cx="150" cy="200" r="120" fill="#FFBD59"/></svg>',
)}`
const text = <TextComponent color="grey800">Getränke und Gegrilltes gibt es ab 18 Uhr im Hof.</TextComponent>

/**
 * The picture is 300 by 400 in an area 200 high. Blurred, it is shown whole, 150 wide, over its
 * own copy; otherwise it is cropped to fill the width. The last card hides its border and so skips
 * the pressable frame: its title is plain text.
 */
export const posts = new StoryCollection('Cards to open', ScrollViewContainer).add('All', () => (
  <View style={{ gap: spacing.md }}>
    <PressableCard
      title="Sommerfest der Rechtsschutzversicherungsabteilung"
      date={day}
      image={{ src: picture }}
      onPress={() => {}}
    >
      {text}
    </PressableCard>
    <PressableCard
      title="Happy birthday, Ada!"
      image={{ src: picture, isBlurred: true }}
      onPress={() => {}}
    />
    <PressableCard title="A day without a picture" date={day} onPress={() => {}}>
      {text}
    </PressableCard>
    <PressableCard hideBorders title="Without a frame">
      {text}
    </PressableCard>
  </View>
))
