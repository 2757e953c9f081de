/*
 * Draws a pressable row of a list from which something is chosen. The row doesn't remember whether
 * it is selected: a press hands `value` back through `onSelected`, and the colours and the mark
 * change once the caller passes a new `selected`.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import { ChosenMark } from '@/orlim/icons/marks'

import { rowStyle } from './rowStyle'

/** The handlers are methods, so that the list passes for a list of whatever its caller chooses from. */
export interface SelectableListItemProps<Value = unknown> {
  value: Value
  title: string
  selected: boolean
  /**
   * TypeScript compares the parameters of a method loosely. As a property holding a function, this
   * would keep props for a `string` from passing as props for `unknown`.
   */
  onSelected(value: Value): void
  numberOfLines?: number | 'auto'
  iconName?: string
}

/**
 * The annotation gives back the type parameter that `memo` would lose. Props are compared
 * shallowly, so a new `onSelected` at each render of the caller renders the row again.
 */
export const SelectableListItem: <Value>(props: SelectableListItemProps<Value>) => ReactNode = memo(
  function SelectableListItem({
    value,
    title,
    selected,
    onSelected,
    numberOfLines = 'auto',
    iconName,
  }: SelectableListItemProps) {
    return (
      <Touchable
        accessibilityLabel={title}
        aria-selected={selected}
        style={styles.row}
        onPress={() => onSelected(value)}
      >
        {iconName && (
          <Icon name={iconName} size="md" color={selected ? colors.viridian1000 : colors.grey1000} />
        )}
        <TextComponent
          fontSize="16"
          fontWeight="medium"
          color={selected ? 'viridian1200' : 'grey1000'}
          numberOfLines={numberOfLines === 'auto' ? undefined : numberOfLines}
          style={styles.title}
        >
          {title}
        </TextComponent>
        {selected && <ChosenMark />}
      </Touchable>
    )
  },
)

const styles = StyleSheet.create({
  row: rowStyle,
  title: { flex: 1 },
})
