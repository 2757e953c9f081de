/*
 * Draws a row of filter chips and reports the pressed one by its id. The chip for the whole list
 * goes through the same handler with `ALL_FILTERS` as its id, so the caller tells the two apart,
 * and no filter may have that value. Which chip is active, and in what order they stand, is
 * decided by the caller.
 */
import { memo } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { chosenProps } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { colors as classicColors } from '@/orlim/foundations/classicTheme'
import { cornerRadius, screenDimens, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import { iconLabel } from '@/orlim/icons/iconLabel'

/** The chip that opens the list of all filters. */
export const ALL_FILTERS = 'all-filters'

interface HeaderFiltersProps {
  items: readonly { value: string; label: string }[]
  activeFilterId?: string
  onPressItem: (id: string) => void
  showAll?: boolean
}

/** The filters at hand, in a row that scrolls sideways from edge to edge. */
export const HeaderFilters = memo(function HeaderFilters({
  items,
  activeFilterId,
  onPressItem,
  showAll = false,
}: HeaderFiltersProps) {
  // With "handled", a chip takes the first tap even while the keyboard is open; by default that
  // tap would only close the keyboard. The side padding belongs to the content and not to the
  // strip, so chips can scroll right up to the edge.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      alwaysBounceHorizontal={false}
      keyboardShouldPersistTaps="handled"
      testID="quick-filters"
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {showAll && <Chip id={ALL_FILTERS} hasOnlyIcon onPress={onPressItem} />}
      {items.map(({ value, label }) => (
        <Chip
          key={value}
          id={value}
          title={label}
          isActive={value === activeFilterId}
          onPress={onPressItem}
        />
      ))}
    </ScrollView>
  )
})

interface ChipProps {
  id: string
  title?: string
  hasOnlyIcon?: boolean
  isActive?: boolean
  /**
   * Takes the id, so all chips can share one handler. While that handler stays the same, `memo`
   * redraws only the chips whose own props change: going from A to B, just those two.
   */
  onPress: (id: string) => void
}

const Chip = memo(function Chip({ id, title, hasOnlyIcon = false, isActive = false, onPress }: ChipProps) {
  // A filter with an empty label gets no chip, as there would be nothing to read or to announce.
  if (!hasOnlyIcon && !title) return null
  // The chip with only an icon has no title, so its spoken name comes from the icon. The overlay
  // is drawn before the content and thus lies behind it.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title ?? iconLabel('filter')}
      {...chosenProps(isActive)}
      android_ripple={{ color: baseColors.lighter160 }}
      onPress={() => onPress(id)}
      style={[styles.chip, isActive && styles.activeChip]}
    >
      {({ pressed }) => (
        <>
          {pressed && <View style={styles.pressedOverlay} />}
          {hasOnlyIcon ? (
            <Icon name="filter" size="md" color={baseColors.grey800} />
          ) : (
            <TextComponent fontSize="14" fontWeight="medium" color="grey800" numberOfLines={1}>
              {title}
            </TextComponent>
          )}
        </>
      )}
    </Pressable>
  )
})

/**
 * `flexGrow: 0` keeps the strip as high as its chips, as a `ScrollView` would otherwise take the
 * free height. The minimum width equals the height, so the icon's chip does not get narrower than
 * it is high. `overflow` clips the overlay to the rounded corners, and the overlay's own radius is
 * a smaller token because it lies inside the border of 2.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: spacing.xs },
  chips: { gap: spacing.xs, paddingHorizontal: screenDimens.horizontalSpacing },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    minWidth: 40,
    paddingHorizontal: spacing.sm,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: baseColors.grey400,
    borderRadius: cornerRadius.md,
  },
  activeChip: { borderColor: baseColors.grey800, backgroundColor: baseColors.darker080 },
  pressedOverlay: {
    ...StyleSheet.absoluteFill,
    borderRadius: cornerRadius.sm,
    backgroundColor: classicColors.black06,
  },
})
