/*
 * Offers the choices of a form field in a bottom sheet, either as a list of items or as a
 * calendar. The `type` of the props decides which, and the props of the other kind are ruled out
 * by the types. A choice is passed to the caller by id or by date, and the sheet stays open until
 * the caller closes it through the handle.
 */
import { type ReactElement, type Ref, useMemo } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { DayCalendar } from '@/orlim/molecules/DayCalendar'
import { ListEnd, type NextPage } from '@/orlim/molecules/ListEnd'

import { BottomSheetComponent, type BottomSheetHandle } from './BottomSheet'
import { SelectableList } from './SelectableList'

export interface SelectorItem<Id = string | number> {
  id: Id
  title: string
  iconName?: string
}

interface ListSelectorProps<Id> {
  type: 'list'
  value?: Id
  listTitle?: string
  items: readonly SelectorItem<Id>[]
  /** Shows a search field, in a tall sheet. */
  searchable?: boolean
  onSearch?: (search: string) => void
  isFiltered?: boolean
  nextPage?: NextPage
  /**
   * Reaches the end of the list only while there are no items, and only where a `nextPage` is
   * given.
   */
  empty?: ReactElement
  onItemSelected: (id: Id) => void
}

interface DaySelectorProps {
  type: 'dayPicker'
  /** Today when there is none. */
  date?: Date
  minimumDate?: Date
  maximumDate?: Date
  onDateSelected: (date: Date) => void
}

type BottomSheetSelectorProps<Id> = (ListSelectorProps<Id> | DaySelectorProps) & {
  ref?: Ref<BottomSheetHandle>
  /** The field that is chosen for. */
  label?: string
  onClose?: () => void
}

/**
 * Space under the last row, added to the inset at the bottom of the screen: with an inset of 34
 * the footer gets 34 more than this.
 */
const LAST_ROW_ROOM = dimensions.s10

function ItemList<Id>({
  items,
  value,
  listTitle,
  searchable,
  nextPage,
  empty,
  onItemSelected,
  ...listeners
}: ListSelectorProps<Id>) {
  const { bottom } = useSafeAreaInsets()
  // The list works with ids alone and looks titles and icons up here. For the items (1, A) and (1,
  // B) the reversed order sets B first and A over it, so id 1 reads A. Both depend on the identity
  // of `items`, so a caller that builds a new array each time has them made anew.
  const [ids, itemsById] = useMemo(
    // Of two items with one id the first counts, so it goes in last.
    () => [items.map(({ id }) => id), new Map([...items].reverse().map(item => [item.id, item]))],
    [items],
  )
  return (
    <SelectableList
      bottomSheet
      title={listTitle}
      items={ids}
      itemTitle={id => itemsById.get(id)?.title ?? ''}
      itemIconName={id => itemsById.get(id)?.iconName}
      selected={value}
      searchable={searchable}
      onSearch={listeners.onSearch}
      isFiltered={listeners.isFiltered}
      onEndReached={nextPage?.load}
      onSelected={onItemSelected}
      ListFooterComponent={
        <View style={{ paddingBottom: LAST_ROW_ROOM + bottom }}>
          {nextPage && <ListEnd {...nextPage} empty={items.length === 0 && empty} />}
        </View>
      }
    />
  )
}

/** The sheet in which a form's selector offers its choices. Who opens it closes it too. */
export function BottomSheetSelector<Id>({ ref, label, onClose, ...selector }: BottomSheetSelectorProps<Id>) {
  // The props stay together in `selector` up to here, as TypeScript tells the two kinds apart by
  // its `type`.
  if (selector.type === 'dayPicker') {
    const { onDateSelected, date, minimumDate, maximumDate } = selector
    return (
      <BottomSheetComponent ref={ref} label={label} fitContent cantExpand closeCallback={onClose}>
        <DayCalendar
          date={date}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onSelect={onDateSelected}
        />
      </BottomSheetComponent>
    )
  }
  // With a search field the sheet has a single, full height; without one it rests at 40% or 90%.
  // The list scrolls by itself, hence `flatList`.
  return (
    <BottomSheetComponent ref={ref} label={label} flatList high={selector.searchable} closeCallback={onClose}>
      <ItemList {...selector} />
    </BottomSheetComponent>
  )
}
