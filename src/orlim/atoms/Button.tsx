/*
 * Draws a pressable with a title, an icon or both, and nothing when it has neither. The props and
 * the pressed state `active` go through the functions of `buttonLook`, whose colours and styles
 * are worked out anew on each render. Loading and not being enabled both make the button dead,
 * which turns presses off; while it is alive its view is handed to `readingFocus`.
 */
import { memo, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Pressable, View } from 'react-native'

import type { ButtonVariant } from '@/orlim/foundations/buttonColors'
import { colors } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { VectorIcon, type VectorIconName } from '@/orlim/icons/VectorIcon'
import { readingFocus } from '@/platform/readingFocus'
import { shrinkInto } from '@/platform/shrinkingText'

import {
  type ButtonSize,
  getBackgroundColor,
  getBorderColor,
  getIconColor,
  getStyles,
  getTouchRoom,
  HEIGHTS,
  ICON_SIZES,
  ICON_V2_SIZES,
  RADIUS,
} from './buttonLook'
import { TextComponent } from './TextComponent'

export interface ButtonProps {
  title?: string
  onPress: () => void
  variant?: ButtonVariant
  size?: ButtonSize
  /** For a button on a dark surface. */
  isDark?: boolean
  fullWidth?: boolean
  enabled?: boolean
  loading?: boolean
  icon?: GlyphName
  iconV2?: VectorIconName
  iconPosition?: 'left' | 'right'
  borderless?: boolean
  /** What a screen reader says; needed where an icon alone does not tell what the press does. */
  accessibilityLabel?: string
}

/**
 * `memo` compares the props one by one, so a caller that makes a new `onPress` on each render
 * draws the button again each time.
 */
export const Button = memo(function Button({
  title,
  onPress,
  variant = 'solid',
  size = '500',
  isDark = false,
  fullWidth = false,
  enabled = true,
  loading = false,
  icon,
  iconV2,
  iconPosition = 'left',
  borderless = false,
  accessibilityLabel,
}: ButtonProps) {
  const [active, setActive] = useState(false)
  const button = useRef<View>(null)
  const isDead = loading || !enabled
  // Runs after mounting and whenever `isDead` changes, not on each render. It has to stay above
  // the early return, as React needs the same hooks in each render.
  useEffect(() => {
    if (!isDead) readingFocus.returnTo(button.current)
  }, [isDead])
  // When both are given, `icon` wins, here for the name and below for the drawing.
  const iconName = icon ?? iconV2
  // An empty title counts as none.
  if (!title && !iconName) return null

  const hasOnlyIcon = !title
  const isIconLeft = iconPosition === 'left' && variant !== 'transparent'
  // This look gets an overlay while pressed and a ripple in the overlay colour; the others ripple
  // in their own pressed background.
  const isLightSolid = variant === 'solid' && !isDark
  const iconColor = getIconColor(variant, isDark, active)
  const styles = getStyles({
    variant,
    size,
    isDark,
    active,
    enabled,
    hasIcon: !!iconName,
    hasOnlyIcon,
    isIconLeft,
    borderRadius: RADIUS[size],
    backgroundColor: getBackgroundColor(variant, isDark, active),
    borderless,
    borderColor: getBorderColor(variant, isDark, active),
    isDashed: variant === 'dashed',
  })

  const iconElement = icon ? (
    <Icon name={icon} size={ICON_SIZES[size]} color={iconColor} />
  ) : (
    iconV2 && <VectorIcon icon={iconV2} size={ICON_V2_SIZES[size]} color={iconColor} />
  )
  // Hidden from screen readers, since `aria-busy` on the button already tells them.
  const spinner = (
    <View aria-hidden style={styles.spinner}>
      <ActivityIndicator size="small" color={getBorderColor(variant, isDark, active)} />
    </View>
  )
  // While loading, the spinner stands on the side where the icon would be, even if no icon was
  // given.
  const side = loading
    ? spinner
    : iconElement && <View style={isIconLeft ? styles.leftIcon : styles.rightIcon}>{iconElement}</View>

  // The label falls back from `accessibilityLabel` to the title and then to a name made from the
  // icon. The title's font multiplier is capped where one line would be as high as the button: a
  // height of 48 over a line height of 24 would let the text double.
  return (
    <Pressable
      ref={button}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? title ?? iconLabel(iconName ?? '')}
      aria-busy={loading}
      testID={hasOnlyIcon ? `icon-button-${iconName}` : undefined}
      disabled={isDead}
      hitSlop={getTouchRoom(size)}
      android_ripple={{
        color: isLightSolid ? colors.lightOverlay : getBackgroundColor(variant, isDark, true),
        foreground: true,
      }}
      onPress={onPress}
      onPressIn={() => setActive(true)}
      onPressOut={() => setActive(false)}
      style={[styles.container, fullWidth && !hasOnlyIcon && styles.fullWidth]}
    >
      {active && isLightSolid && <View style={styles.pressedOverlay} />}
      {hasOnlyIcon ? (
        iconElement
      ) : (
        <>
          {isIconLeft && side}
          <TextComponent
            textAlign="center"
            numberOfLines={2} // one in most languages and on most phones
            {...shrinkInto(2, title)}
            maxFontSizeMultiplier={HEIGHTS[size] / styles.title.lineHeight}
            style={styles.title}
          >
            {title}
          </TextComponent>
          {!isIconLeft && side}
        </>
      )}
    </Pressable>
  )
})
