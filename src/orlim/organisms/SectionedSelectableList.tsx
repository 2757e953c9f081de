/*
 * Lists choices under headings, narrows them by a search and marks the chosen one. The search text
 * is held here and edited in `SelectionCard`; it reduces `sections` to `found`, which the list
 * draws. A tap goes from the row through `select`, which moves the mark and tells the caller.
 */
import { memo, type ReactNode, useMemo, useState } from 'react'
import { SectionList } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { SelectableListItem } from '@/orlim/molecules/SelectableListItem'

import { isFound, SelectionCard } from './SelectionCard'
import { useSheetParts } from './sheets/sheetParts'
import { useSelection } from './useSelection'

export interface SelectableSection<Value = unknown> {
  /** Without one the rows have no heading. */
  title?: string
  /**
   * `title` is what is shown and searched; `value` is what is compared with the selection and
   * handed on.
   */
  data: readonly { value: Value; title: string }[]
}

interface SectionedSelectableListProps<Value = unknown> {
  sections: readonly SelectableSection<Value>[]
  selected?: Value
  /**
   * Stays a method: TypeScript compares method parameters loosely, which lets the component,
   * written for `unknown`, pass as one for any `Value`. As a function property it would fail under
   * strict function types.
   */
  onSelected(value: Value): void
  /** The list is what scrolls in a sheet. */
  bottomSheet?: boolean
}

/** A card of choices in groups, one of which is marked, with a search over all of them. */
export const SectionedSelectableList: <Value>(props: SectionedSelectableListProps<Value>) => ReactNode = memo(
  function SectionedSelectableList({
    sections,
    selected: givenSelected,
    onSelected,
    bottomSheet = false,
  }: SectionedSelectableListProps) {
    const [search, setSearch] = useState('')
    // The mark follows a tap before the caller answers, and a new `selected` from the caller moves
    // it again.
    const { selected, select } = useSelection(givenSelected, onSelected)
    // Called even when `bottomSheet` is false, because hooks must run in the same order on every
    // render.
    const { SectionList: SheetSectionList } = useSheetParts()
    const List = bottomSheet ? SheetSectionList : SectionList

    // Each section takes its key from its place before filtering: if a search empties the first of
    // two, the second is still "1". Sections without rows are dropped, heading included, even when
    // nothing is searched.
    const found = useMemo(
      () =>
        sections
          .map((section, index) => ({
            ...section,
            key: String(index),
            data: section.data.filter(({ title }) => isFound(title, search)),
          }))
          .filter(({ data }) => data.length > 0),
      [sections, search],
    )

    // Row keys are positions within a section, unique only together with the section's key.
    // `extraData` carries the selection because `found` stays the same when the mark moves, and
    // the list would otherwise not redraw its rows.
    return (
      <SelectionCard search={search} onSearch={setSearch} isFilling={bottomSheet}>
        <List
          sections={found}
          extraData={selected}
          initialNumToRender={25}
          keyboardShouldPersistTaps="handled"
          stickySectionHeadersEnabled={false}
          ItemSeparatorComponent={Separator}
          keyExtractor={(_item, index) => String(index)}
          renderSectionHeader={({ section: { title } }) =>
            title ? (
              <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold" style={heading}>
                {title}
              </TextComponent>
            ) : null
          }
          renderItem={({ item: { value, title } }) => (
            <SelectableListItem
              value={value}
              title={title}
              selected={value === selected}
              onSelected={select}
            />
          )}
        />
      </SelectionCard>
    )
  },
)

const heading = {
  paddingHorizontal: dimensions.s16,
  paddingTop: dimensions.s20,
  paddingBottom: dimensions.s4,
  backgroundColor: colors.white,
}
