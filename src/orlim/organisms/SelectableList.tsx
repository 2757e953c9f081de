import { memo, type ReactElement, type ReactNode, useMemo, useState } from 'react'
import { FlatList } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { SelectableListItem } from '@/orlim/molecules/SelectableListItem'

import { isFound, SelectionCard } from './SelectionCard'
import { useSheetParts } from './sheets/sheetParts'
import { useSelection } from './useSelection'

/** The handlers are methods, so that the list passes for a list of whatever its caller chooses from. */
export interface SelectableListProps<Value = unknown> {
  title?: string
  items: readonly Value[]
  itemTitle(value: Value): string
  itemIconName?(value: Value): string | undefined
  selected?: Value
  onSelected(value: Value): void
  /** The list is what scrolls in a sheet. */
  bottomSheet?: boolean
  itemTitleNumberOfLines?: number
  ListFooterComponent?: ReactElement
  searchable?: boolean
  /** Hears of each change, to load more items; the search in those at hand goes on. */
  onSearch?: (search: string) => void
  /** False where `items` are what a search has found already: whoever searches knows more than their titles. */
  isFiltered?: boolean
  onEndReached?: () => unknown
}

/** A card of choices, one of which is marked. */
export const SelectableList: <Value>(props: SelectableListProps<Value>) => ReactNode = memo(
  function SelectableList({
    title,
    items,
    itemTitle,
    itemIconName,
    selected: givenSelected,
    onSelected,
    bottomSheet = false,
    itemTitleNumberOfLines,
    ListFooterComponent,
    searchable = false,
    onSearch,
    isFiltered = true,
    onEndReached,
  }: SelectableListProps) {
    const [search, setSearch] = useState('')
    const { selected, select } = useSelection(givenSelected, onSelected)
    const { FlatList: SheetFlatList } = useSheetParts()
    const List = bottomSheet ? SheetFlatList : FlatList

    const rows = useMemo(
      () =>
        items
          .map((value, index) => ({
            key: String(index), // two items may have the same value, and records have no text of their own
            value,
            title: itemTitle(value),
            iconName: itemIconName?.(value),
          }))
          .filter(row => !isFiltered || isFound(row.title, search)),
      [items, itemTitle, itemIconName, isFiltered, search],
    )

    const handleSearch = (text: string) => {
      setSearch(text)
      onSearch?.(text)
    }

    return (
      <SelectionCard
        title={title}
        search={search}
        onSearch={searchable ? handleSearch : undefined}
        isFilling={bottomSheet}
      >
        <List
          data={rows}
          extraData={selected}
          initialNumToRender={25}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={Separator}
          ListFooterComponent={ListFooterComponent}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.1}
          renderItem={({ item: { value, title: rowTitle, iconName } }) => (
            <SelectableListItem
              value={value}
              title={rowTitle}
              iconName={iconName}
              selected={value === selected}
              numberOfLines={itemTitleNumberOfLines}
              onSelected={select}
            />
          )}
        />
      </SelectionCard>
    )
  },
)
