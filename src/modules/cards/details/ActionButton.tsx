/*
 * Draws a round button over its caption, in one of two ways. With onPress, the circle itself is
 * the button. Without it, children such as the issuer's copy button are laid over the circle and
 * take the press, while the circle serves as their background.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions, shadows } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon, type TokenIconSize } from '@/orlim/icons/TokenIcon'

interface ActionButtonProps {
  /**
   * Left out, the circle stays empty, as while the copy button is loading.
   */
  icon?: GlyphName
  iconSize?: TokenIconSize
  /**
   * Also the circle's accessible name; the visible caption is hidden from screen readers when
   * onPress is given, so that it isn't read twice.
   */
  label: string
  /** Without it, what lies over the circle answers the press. */
  onPress?: () => void
}

/** A round button with its name below. Children lie over the whole circle. */
export const ActionButton = ({
  icon,
  iconSize = 's24',
  label,
  onPress,
  children,
}: PropsWithChildren<ActionButtonProps>) => (
  <View style={styles.action}>
    <View>
      <Touchable accessibilityLabel={label} onPress={onPress} style={styles.circle}>
        {icon && <TokenIcon name={icon} size={iconSize} color="radical1000" />}
      </Touchable>
      {children && <View style={[StyleSheet.absoluteFill, styles.layer]}>{children}</View>}
    </View>
    <TextComponent fontSize="12" fontWeight="medium" textAlign="center" aria-hidden={!!onPress}>
      {label}
    </TextComponent>
  </View>
)

/**
 * The layer is clipped to the circle's shape, since a web page laid over it would otherwise show
 * its corners.
 */
const styles = StyleSheet.create({
  action: { alignItems: 'center', gap: dimensions.s8, width: dimensions.s96 },
  circle: {
    ...shadows.xs,
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s56,
    height: dimensions.s56,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.white,
  },
  layer: { overflow: 'hidden', borderRadius: borderRadius.abs999 },
})
