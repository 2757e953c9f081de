/*
 * Draws one entry of a card from top to bottom: section heading, label, value, weekdays and help,
 * where all but the label are optional. Value chooses between plain text and HTML.
 */
import { StyleSheet, View } from 'react-native'

import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import type { ItemProps } from './card'
import { WeekdaysInfo } from './WeekdaysInfo'

function Value({ value, defaultValue, hasHTML }: ItemProps) {
  // An empty string counts as missing too and gives way to the default.
  const text = value || defaultValue
  // An entry may do without a text, as the workable days do, which have only their squares.
  if (!text) return null
  if (hasHTML)
    return <DescriptionHTML compact numberOfLines={null} description={text} baseFontWeight="medium" />
  // A default is set in the grey of the labels, which tells it from a real value.
  return (
    <TextComponent fontSize="16" fontWeight="medium" color={value ? 'grey1000' : 'grey800'}>
      {text}
    </TextComponent>
  )
}

export function Item(item: ItemProps) {
  const { section, label, weekdays, help } = item
  // The double negation matters for an empty list: a length of 0 would itself be rendered, and
  // React Native allows no bare number outside a text.
  return (
    <View testID="info-card-item" style={styles.item}>
      {section && (
        <TextComponent
          accessibilityRole="header"
          fontSize="18"
          fontWeight="semibold"
          numberOfLines={1}
          style={styles.section}
        >
          {section}
        </TextComponent>
      )}
      <TextComponent numberOfLines={1} color="grey800">
        {label}
      </TextComponent>
      <Value {...item} />
      {!!weekdays?.length && <WeekdaysInfo selectedDays={weekdays} />}
      {help && <TextComponent color="grey800">{help}</TextComponent>}
    </View>
  )
}

const styles = StyleSheet.create({
  item: { gap: spacing['3xs'] },
  section: { marginTop: spacing.xs, marginBottom: spacing.xs },
})
