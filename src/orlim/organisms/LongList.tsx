import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useCallback, useContext, useMemo, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { LoadingArea } from '@/orlim/atoms/LoadingArea'
import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { colors as roles, LARGEST_COLUMN, screenDimens } from '@/orlim/foundations/tokens'
import { ListEnd, type NextPage } from '@/orlim/molecules/ListEnd'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { BodyContext } from '@/orlim/templates/screen/bodyContext'
import { ListCell, type ListCellProps, renderListScroller } from '@/platform/listCell'
import { RefreshControl } from '@/platform/refreshControl'

import { plainParts, useSheetParts } from './sheets/sheetParts'
import { useHasRoom } from './useHasRoom'
import { useHeldRow } from './useHeldRow'
import { useScrolledLine } from './useScrolledLine'

type Listed = string | number | { id?: string | number | null }

export interface ListSection<Item> {
  title?: string
  items: readonly Item[]
}

interface LongListProps<Item extends Listed> {
  /** Records, or their ids alone. */
  items?: readonly Item[]
  /** In place of `items`: each section is a card of its own, under its title. One without items is left out. */
  sections?: readonly ListSection<Item>[]
  /** Rows that are there already stay as they are while this is the same function and their items the same, too. */
  renderItem: (entry: { item: Item }) => ReactNode
  /** The rows are cards already: they stand apart, on the ground of the screen. */
  areCards?: boolean
  /** Scrolls with the list, above it, whether there is something to list or not. */
  top?: ReactElement | null
  /** The filter and the search that the items come by. For another one the list starts at its top again. */
  narrowedBy?: string
  /** The first answer is still to come: the list shows its skeleton. */
  isLoading?: boolean
  skeleton?: ReactElement
  /** Shown when nothing is there to list, mostly a `BlankSlate`. */
  empty?: ReactElement | null
  /** Nothing could be had. What is there is shown all the same. */
  hasFailed?: boolean
  /** Tries again where nothing could be had; `onRefresh` does it otherwise. */
  onRetry?: () => unknown
  onRefresh?: () => unknown
  isRefreshing?: boolean
  /** Of a list that comes page by page. */
  nextPage?: NextPage
}

type Entry<Item> =
  | { kind: 'heading'; key: string; title: string }
  | { kind: 'row'; key: string; item: Item; isFirst: boolean; isLast: boolean }

const toKey = (item: Listed, index: number) =>
  String((typeof item === 'object' ? item.id : item) ?? `new ${index}`)

function toEntries<Item extends Listed>(sections: readonly ListSection<Item>[]) {
  return sections.flatMap(({ title, items }, section): Entry<Item>[] => {
    const rows = items.map((item, index): Entry<Item> => ({
      kind: 'row',
      key: `${section} ${toKey(item, index)}`, // a record may stand in two sections
      item,
      isFirst: index === 0,
      isLast: index === items.length - 1,
    }))
    return title && rows.length ? [{ kind: 'heading', key: `${section}`, title }, ...rows] : rows
  })
}

/**
 * A list of any length that reads as one card, and draws only what is in sight. It scrolls by itself: its `Screen`
 * stands `withScroll={false}`, its sheet is a `flatList`. For a few rows among other things there is `ListCard`.
 */
export function LongList<Item extends Listed>({
  items,
  sections,
  renderItem,
  areCards = false,
  top,
  narrowedBy,
  isLoading = false,
  skeleton,
  empty,
  hasFailed = false,
  nextPage,
  onRefresh,
  onRetry = onRefresh ?? nextPage?.retry,
  isRefreshing = false,
}: LongListProps<Item>) {
  // Made together: the library says only once for each `data` that its end is near, and whatever loads the next page by
  // then has to hear it.
  const { entries, loadNext } = useMemo(
    () => ({ entries: toEntries(sections ?? [{ items: items ?? [] }]), loadNext: nextPage?.load }),
    [items, sections, nextPage?.load],
  )
  const { listRef, bottomSpace } = useContext(BodyContext)
  const flashList = useRef<FlashListRef<Entry<Item>>>(null)
  const { line, markScrolled } = useScrolledLine(narrowedBy)
  const { followTop, maintainVisibleContentPosition } = useHeldRow(flashList, narrowedBy)
  const { bottom } = useSafeAreaInsets()
  const besideColumn = Math.max(0, (useWindowDimensions().width - LARGEST_COLUMN) / 2) // where it scrolls, too
  const { ScrollView } = useSheetParts()
  const isInSheet = ScrollView !== plainParts.ScrollView
  const { hasRoom, handleLayout } = useHasRoom() // without any, the library would draw all rows and keep them

  const renderEntry = useCallback(
    ({ item: entry }: { item: Entry<Item> }) => {
      if (entry.kind === 'heading') return <Heading title={entry.title} />
      const { item, isFirst, isLast } = entry
      return areCards ? (
        <View style={!isFirst && styles.apart}>
          <Row item={item} renderItem={renderItem} />
        </View>
      ) : (
        <View style={[styles.row, isFirst && styles.first, isLast && styles.last]}>
          {!isFirst && <Separator />}
          <Row item={item} renderItem={renderItem} />
        </View>
      )
    },
    [areCards, renderItem],
  )

  const renderInstead = () => {
    if (isLoading) return <LoadingArea>{skeleton ?? <ListSkeleton />}</LoadingArea>
    if ((hasFailed || nextPage?.retry) && onRetry) return <LoadFailure onRetry={onRetry} />
    return empty ?? null
  }

  return (
    <View style={styles.list} onLayout={handleLayout}>
      {line}
      {hasRoom && (
        <FlashList
          key={narrowedBy}
          ref={list => {
            flashList.current = list
            listRef.current = list
          }}
          maintainVisibleContentPosition={maintainVisibleContentPosition}
          data={entries}
          keyExtractor={({ key }) => key}
          getItemType={({ kind }) => kind}
          renderItem={renderEntry}
          CellRendererComponent={Cell}
          renderScrollComponent={isInSheet ? ScrollView : renderListScroller}
          ListHeaderComponent={top}
          ListEmptyComponent={<View style={styles.instead}>{renderInstead()}</View>}
          ListFooterComponent={nextPage && entries.length > 0 ? <ListEnd {...nextPage} /> : undefined}
          onEndReached={entries.length > 0 ? loadNext : undefined}
          onEndReachedThreshold={0.5}
          onScroll={event => {
            markScrolled(event)
            followTop(event)
          }}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{
            flexGrow: 1,
            paddingHorizontal: isInSheet ? 0 : besideColumn + screenDimens.horizontalSpacing,
            paddingBottom: isInSheet ? bottom : bottomSpace,
          }}
          refreshControl={
            onRefresh && (
              <RefreshControl
                refreshing={isRefreshing}
                onRefresh={onRefresh}
                tintColor={roles.secondary}
                progressBackgroundColor={roles.secondary}
                colors={[roles.onSecondary]}
              />
            )
          }
        />
      )}
    </View>
  )
}

const PlainRow = <Item extends Listed>({
  item,
  renderItem,
}: Pick<LongListProps<Item>, 'renderItem'> & { item: Item }) => <>{renderItem({ item })}</>

/** Draws itself anew when the data of its own item changes, and leaves the others alone. */
const Row = observer(PlainRow) as typeof PlainRow

/** Places are estimates, right to the pixel at best: a row that lies over the next one must not hide its line. */
const Cell = ({ style, ...cellProps }: ListCellProps) => (
  <ListCell {...cellProps} style={[style, { width: '100%', zIndex: cellProps.index }]} />
)

const Heading = ({ title }: { title: string }) => (
  <TextComponent
    accessibilityRole="header"
    fontSize="12"
    fontWeight="bold"
    color="grey800"
    uppercase
    style={styles.heading}
  >
    {title}
  </TextComponent>
)

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { backgroundColor: colors.white },
  apart: { paddingTop: dimensions.s16 },
  first: {
    overflow: 'hidden',
    borderTopLeftRadius: borderRadius.abs08,
    borderTopRightRadius: borderRadius.abs08,
  },
  last: {
    overflow: 'hidden',
    borderBottomLeftRadius: borderRadius.abs08,
    borderBottomRightRadius: borderRadius.abs08,
  },
  heading: { paddingTop: dimensions.s24, paddingBottom: dimensions.s8, paddingHorizontal: dimensions.s16 },
  instead: { flexGrow: 1 },
})
