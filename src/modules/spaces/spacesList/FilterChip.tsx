/*
 * Draws the pills above the list of spaces: one that can be removed, one that opens something when
 * pressed, and the button for the filter. They share one style, and the two chips share the text
 * as well. A chip with an empty value draws nothing, so callers can pass a value on without
 * checking it.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

interface ChipProps {
  /** Ends with its own separator. */
  label: string
  /** Without one, there is no chip. */
  filterValue: string
  /**
   * Means removal in `FilterChip` and a press on the whole chip in `TouchableChip`.
   */
  onPress: () => void
}

/**
 * The outer text holds label and value as one line, so a long value is cut off rather than
 * wrapped.
 */
const ChipText = ({ label, filterValue }: Omit<ChipProps, 'onPress'>) => (
  <TextComponent numberOfLines={1} style={styles.text}>
    <TextComponent fontWeight="semibold">{label}</TextComponent>
    {filterValue}
  </TextComponent>
)

/** Only its cross can be pressed. */
export function FilterChip({
  label,
  filterValue,
  onPress,
  enableRemove = true,
}: ChipProps & { enableRemove?: boolean }) {
  const { t } = useTranslation()
  // Stands after the hook: React needs the same hooks in the same order on each render, also when
  // the value becomes empty.
  if (!filterValue) return null
  const handleRemove = () => {
    // Removes first and shields after, all within the same press.
    onPress()
    secondTapStore().shield() // the next chip comes under the finger
  }
  // The label for screen readers names the filter too, as several crosses may stand side by side.
  return (
    <View style={styles.chip}>
      <ChipText label={label} filterValue={filterValue} />
      {enableRemove && (
        <Touchable
          accessibilityLabel={`${t('common.delete')}, ${label}${filterValue}`}
          hitSlop={spacing.xs}
          style={styles.cross}
          onPress={handleRemove}
        >
          <TokenIcon name="cross" size="s16" color="grey800" />
        </Touchable>
      )}
    </View>
  )
}

/** The whole of it can be pressed. */
export function TouchableChip({ label, filterValue, onPress }: ChipProps) {
  if (!filterValue) return null
  // The arrow function keeps the press event from reaching `onPress`, which takes no arguments.
  return (
    <Touchable style={styles.chip} onPress={() => onPress()}>
      <ChipText label={label} filterValue={filterValue} />
    </Touchable>
  )
}

/**
 * Has no value to depend on, so it shows even when nothing is filtered.
 */
export function FilterButton({ onPress }: Pick<ChipProps, 'onPress'>) {
  const { t } = useTranslation()
  return (
    <Touchable style={styles.chip} onPress={() => onPress()}>
      <TokenIcon name="filter" size="s20" color="grey1000" />
      <TextComponent fontWeight="semibold">{t('screens.spaces.spacesFilters.button')}</TextComponent>
    </Touchable>
  )
}

/**
 * Text may shrink inside the limited width, which leaves room for the cross.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing['3xs'],
    minHeight: dimensions.s40,
    maxWidth: 280, // a long name must not push all others out of sight
    paddingHorizontal: spacing.sm,
    borderRadius: cornerRadius.full,
    backgroundColor: colors.white,
  },
  text: { flexShrink: 1 },
  cross: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s24,
    height: dimensions.s40,
    marginRight: -spacing['3xs'],
  },
})
