/*
 * Draws a searchable list of options and reports the value of the pressed row. The options, headed
 * by the row for "none" if there is one, are numbered first and filtered by the search afterwards;
 * what is left goes to `LongList`. Only the search text is kept here: the marks come from
 * `selectedValues`, so a press changes nothing on screen until the caller passes a new selection.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { columnStyle, screenDimens } from '@/orlim/foundations/tokens'
import { ChosenMark } from '@/orlim/icons/marks'
import { SearchInput } from '@/orlim/molecules/SearchInput'

import { LongList } from './LongList'

export interface PickerOption<Value> {
  /**
   * Shown and searched; `subLabel` is only shown, so a search doesn't find its text.
   */
  label: string
  value: Value
  subLabel?: string
}

interface PickerProps<Value> {
  items: readonly PickerOption<Value>[]
  /** One for a single choice, any number for several. */
  selectedValues: readonly (Value | null | undefined)[]
  /**
   * `null` comes from the row that `noneLabel` adds.
   */
  onValueChange: (value: Value | null) => void
  /** Offers to choose nothing, first in the list whatever is searched. */
  noneLabel?: string
  /** A handful of choices needs no search. */
  hasSearch?: boolean
}

/**
 * A screen full of choices, however many; its `Screen` stands `withScroll={false}`. What a press means is the screen's
 * affair: it hands the new selection back in.
 */
export function Picker<Value>({
  items,
  selectedValues,
  onValueChange,
  noneLabel,
  hasSearch = true,
}: PickerProps<Value>) {
  const [search, setSearch] = useState('')
  // The ids are given before the search, so a row keeps its own whatever is filtered out. With
  // "None" and three projects they run from 0 to 3, and a search that finds only the last project
  // leaves 0 and 3.
  const choices = useMemo(() => {
    const options: PickerOption<Value | null>[] = noneLabel
      ? [{ label: noneLabel, value: null }, ...items]
      : [...items]
    return options.map((option, id) => ({ ...option, id }))
  }, [items, noneLabel])
  // Id 0 is exempt from the search only when there is a `noneLabel`; otherwise it belongs to an
  // ordinary option. An empty search keeps everything, since every label includes the empty
  // string.
  const shown = useMemo(
    () =>
      choices.filter(
        ({ id, label }) => (noneLabel && id === 0) || label.toLowerCase().includes(search.toLowerCase()),
      ),
    [choices, search, noneLabel],
  )

  return (
    <View style={styles.picker}>
      {hasSearch && (
        <View style={styles.search}>
          <SearchInput search={search} setSearch={setSearch} />
        </View>
      )}
      <LongList
        items={shown}
        renderItem={({ item: { label, subLabel, value } }) => {
          // Compares by identity, so object values must be the same objects as in `items`. A
          // `null` in the selection marks the "none" row, whose text stays grey even then.
          const isSelected = selectedValues.includes(value)
          return (
            <Touchable aria-selected={isSelected} style={styles.row} onPress={() => onValueChange(value)}>
              <View style={styles.texts}>
                <TextComponent
                  fontSize="16"
                  fontWeight="medium"
                  color={value === null ? 'grey800' : isSelected ? 'viridian1200' : 'grey1000'}
                >
                  {label}
                </TextComponent>
                {!!subLabel && <TextComponent color="grey800">{subLabel}</TextComponent>}
              </View>
              {isSelected && <ChosenMark />}
            </Touchable>
          )
        }}
      />
    </View>
  )
}

/**
 * `texts` may shrink, so that a long label wraps instead of pushing the mark out of the row.
 */
const styles = StyleSheet.create({
  picker: { flex: 1 },
  search: {
    ...columnStyle,
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingBottom: dimensions.s16,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: dimensions.s12,
    paddingHorizontal: dimensions.s16,
  },
  texts: { flexShrink: 1 },
})
