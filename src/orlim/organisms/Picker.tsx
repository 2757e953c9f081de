import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { SearchInput } from '@/orlim/molecules/SearchInput'

export interface PickerOption<Value> {
  label: string
  value: Value
  subLabel?: string
}

interface PickerProps<Value> {
  items: readonly PickerOption<Value>[]
  /** One for a single choice, any number for several. */
  selectedValues: readonly (Value | null | undefined)[]
  onValueChange: (value: Value | null) => void
  /** Offers to choose nothing, first in the list whatever is searched. */
  noneLabel?: string
  /** A handful of choices needs no search. */
  hasSearch?: boolean
}

/** A screen full of choices. What a press means is the screen's affair: it hands the new selection back in. */
export function Picker<Value>({
  items,
  selectedValues,
  onValueChange,
  noneLabel,
  hasSearch = true,
}: PickerProps<Value>) {
  const [search, setSearch] = useState('')
  const shown = useMemo((): PickerOption<Value | null>[] => {
    const found = items.filter(({ label }) => label.toLowerCase().includes(search.toLowerCase()))
    return noneLabel ? [{ label: noneLabel, value: null }, ...found] : found
  }, [items, search, noneLabel])

  return (
    <View style={styles.picker}>
      {hasSearch && <SearchInput search={search} setSearch={setSearch} />}
      <ListCard
        items={shown}
        renderItem={({ item: { label, subLabel, value } }) => {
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
              {isSelected && <TokenIcon name="tick" size="s24" color="viridian1000" />}
            </Touchable>
          )
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { gap: dimensions.s16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: dimensions.s12,
    paddingHorizontal: dimensions.s16,
  },
  texts: { flexShrink: 1 },
})
