/*
 * Shows the long list in its different states and places: full, in sections, page by page,
 * loading, empty, failed, inside a screen and inside a sheet. The stories share a thousand made-up
 * people and one function that draws a row. Paging and refreshing are played with a timer and
 * local state, without a network.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { Providers } from '@/orlim/catalogue/Providers'
import type { Decorator } from '@/orlim/catalogue/story'
import { StoryCollection } from '@/orlim/catalogue/story'
import { colors, spacing } from '@/orlim/foundations/tokens'
import { BlankSlate } from '@/orlim/molecules/BlankSlate'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'

import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { BottomSheetComponent, type BottomSheetHandle } from './BottomSheet'
import { LongList } from './LongList'

const firstNames = ['Ada', 'Björk', 'Carlos', 'Dolores', 'Émile', 'Maximiliane']
const lastNames = ['Lovelace', 'Guðmundsdóttir', 'Ruiz', 'del Río', 'Freifrau von Oberwasserstein-Hohenlohe']
/**
 * First names repeat after 6 and last names after 5, so a pair returns after 30 people, and the
 * number keeps the full names apart. Index 5 gives "Maximiliane Lovelace 6".
 */
const people = Array.from({ length: 1000 }, (_person, index) => ({
  id: index + 1,
  name: `${firstNames[index % 6]} ${lastNames[index % 5]} ${index + 1}`,
}))
type Person = (typeof people)[number]

const PersonRow = ({ item }: { item: Person }) => (
  <ListRow
    avatar={{}}
    title={item.name}
    subtitle="Sachbearbeitung Rechtsschutzversicherung"
    hasArrow
    onPress={() => {}}
  />
)
/**
 * Stands outside the components so that it stays the same function; a new one at each drawing
 * would make the list draw its rows again.
 */
const renderPerson = ({ item }: { item: Person }) => <PersonRow item={item} />

/**
 * The list fills the space it is given, so it needs a parent with a height of its own, which
 * `flex: 1` provides.
 */
const FullScreen: Decorator = drawStory => (
  <View style={{ flex: 1, paddingTop: spacing.md, backgroundColor: colors.background }}>{drawStory()}</View>
)
/**
 * Takes a second, long enough to see the signs of loading.
 */
const wait = () => new Promise(resolve => setTimeout(resolve, 1000))

/** The third page is lost at first. */
function Pages() {
  // How many people are loaded, in pages of 20.
  const [count, setCount] = useState(20)
  const [isLoading, setIsLoading] = useState(false)
  const [isRefreshing, setIsRefreshing] = useState(false)

  const load = async () => {
    // The end of the list may be reached again while a page is on its way; that must not start a
    // second one.
    if (isLoading) return
    setIsLoading(true)
    await wait()
    // React draws this and the new count together. Otherwise the list would stand at 40 without
    // loading for a moment and offer the retry again.
    setIsLoading(false)
    setCount(count + 20)
  }
  const refresh = async () => {
    setIsRefreshing(true)
    await wait()
    setIsRefreshing(false)
    // Back to the first page, so the lost third page can be seen once more.
    setCount(20)
  }
  // At 40 people there is a `retry` in place of `load`, so reaching the end loads nothing until
  // somebody presses. The press sets `isLoading`, which brings `load` back while the page is on
  // its way, and at 60 the paging goes on by itself.
  return (
    <LongList
      items={people.slice(0, count)}
      renderItem={renderPerson}
      nextPage={count === 40 && !isLoading ? { retry: load, isLoading } : { load, isLoading }}
      isRefreshing={isRefreshing}
      onRefresh={refresh}
    />
  )
}

/**
 * The list scrolls by itself, so the sheet has to be a `flatList` and must not scroll around it.
 */
function Sheet() {
  const sheet = useRef<BottomSheetHandle>(null)
  return (
    <>
      <Button title="Open" onPress={() => sheet.current?.open()} />
      <BottomSheetComponent ref={sheet} high flatList>
        <LongList items={people} renderItem={renderPerson} />
      </BottomSheetComponent>
    </>
  )
}

/**
 * In the sections story "Sent" has no items, so its title is left out along with its card.
 */
export const longLists = new StoryCollection('Long lists', FullScreen)
  .add('A thousand people', () => <LongList items={people} renderItem={renderPerson} />)
  .add('Sections', () => (
    <LongList
      sections={[
        { title: 'To do', items: people.slice(0, 1) },
        { title: 'Sent', items: [] },
        { title: 'Done', items: people.slice(1, 40) },
      ]}
      renderItem={renderPerson}
    />
  ))
  .add('Pages', () => <Pages />)
  .add('Loading', () => (
    <LongList isLoading skeleton={<ListSkeleton start="avatar" hasSubtitle />} renderItem={renderPerson} />
  ))
  .add('Empty', () => (
    <LongList
      items={[]}
      renderItem={renderPerson}
      empty={
        <BlankSlate
          icon="folder-open"
          title="No documents"
          description="Nobody has shared one with you yet."
        />
      }
    />
  ))
  .add('Failed', () => <LongList hasFailed onRetry={() => {}} renderItem={renderPerson} />)
  .add('In a screen', () => (
    <Providers firstLevel>
      <ScreenProvider title="People" ctaTitle="Add" onPressCTA={() => {}}>
        <Screen withScroll={false}>
          <LongList items={people.slice(0, 30)} renderItem={renderPerson} onRefresh={wait} />
        </Screen>
      </ScreenProvider>
    </Providers>
  ))
  .add('In a sheet', () => <Sheet />)
