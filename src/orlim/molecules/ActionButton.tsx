/*
 * Renders a pressable row: an optional icon, a label that takes the free width, and a closing
 * mark. `ActionLook` holds what may vary in its appearance and is exported apart from the press
 * handler and the label, so that other code can pass a look around by itself.
 */
import { StyleSheet } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import {
  type ColorName,
  colors,
  dimensions,
  type FontWeightName,
  type TypographyName,
} from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { LeadsOnMark } from '@/orlim/icons/marks'

export interface ActionLook {
  icon?: GlyphName
  /** Of the icon, and of the label unless `onlyIconColor`. */
  color?: ColorName
  /**
   * Keeps the label at grey1000 while the icon still takes `color`.
   */
  onlyIconColor?: boolean
  backgroundColor?: string
  fontSize?: TypographyName
  fontWeight?: FontWeightName
}

interface ActionButtonProps extends ActionLook {
  onPress: () => void
  /** The label. */
  children: string
}

/** A row that starts an action. */
export function ActionButton({
  icon,
  color,
  onlyIconColor = false,
  backgroundColor,
  fontSize = '16',
  fontWeight = 'medium',
  onPress,
  children,
}: ActionButtonProps) {
  // With `color` unset the two parts fall back separately: the label to grey1000, the icon to
  // grey800. The label's text is also the accessibility label of the row, hence the plain string
  // as `children`.
  const labelColor = (!onlyIconColor && color) || 'grey1000'
  return (
    <Touchable accessibilityLabel={children} style={[styles.row, { backgroundColor }]} onPress={onPress}>
      {icon && <Icon name={icon} size="md" color={colors[color ?? 'grey800']} />}
      <TextComponent fontSize={fontSize} fontWeight={fontWeight} color={labelColor} style={styles.label}>
        {children}
      </TextComponent>
      <LeadsOnMark />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    minHeight: dimensions.s56,
    paddingHorizontal: dimensions.s20,
    paddingVertical: dimensions.s12,
  },
  label: { flex: 1 },
})
