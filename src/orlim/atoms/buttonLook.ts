/*
 * Turns the state of a button into sizes, colours and style objects, without drawing anything.
 * Tables keyed by size give the measures, and the colour getters pick from the light or dark
 * palette of a variant. `getStyles` brings both together, but looks up only the title's colour
 * itself: background, border colour and radius come in with the look, so they have to be chosen
 * before it is called.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

import { dimensions, hackFontWeight, typographies } from '@/orlim/foundations/baseTheme'
import type { ButtonVariant } from '@/orlim/foundations/buttonColors'
import { colors, cornerRadius, dimens, type IconSizeName, spacing } from '@/orlim/foundations/tokens'
import type { VectorIconSize } from '@/orlim/icons/VectorIcon'

export type ButtonSize = '300' | '400' | '500'

/**
 * Used three times over: as the least height of a button, as both sides of one with only an icon,
 * and for the room to touch around it. A change here moves all of them.
 */
export const HEIGHTS: Record<ButtonSize, number> = { '300': dimens.xs, '400': dimens.sm, '500': dimens.md }
export const RADIUS: Record<ButtonSize, number> = {
  '300': cornerRadius.sm,
  '400': cornerRadius.md,
  '500': cornerRadius.lg,
}
const PADDINGS: Record<ButtonSize, number> = { '300': spacing.md, '400': spacing.lg, '500': spacing.lg }
/** The smaller buttons can be hit a little beside them, too. */
export const getTouchRoom = (size: ButtonSize) => Math.max(0, (dimensions.s44 - HEIGHTS[size]) / 2)

/** Between icon and title. */
export const SIDE_SIZES: Record<ButtonSize, number> = {
  '300': spacing['3xs'],
  '400': spacing['2xs'],
  '500': spacing.xs,
}
/** What the padding loses on the icon's side: an icon looks further from the edge than a word does. */
export const EMPTY_SIDE_SIZES: Record<ButtonSize, number> = {
  '300': spacing.xs,
  '400': spacing.xs,
  '500': spacing.xs,
}
export const ICON_SIZES: Record<ButtonSize, IconSizeName> = { '300': 'xs', '400': 'md', '500': 'md' }
export const ICON_V2_SIZES: Record<ButtonSize, VectorIconSize> = {
  '300': 'small',
  '400': 'medium',
  '500': 'medium',
}

/**
 * Both palettes are keyed by the same variants, so a variant needs an entry in each.
 */
const colorsOf = (variant: ButtonVariant, isDark: boolean) =>
  (isDark ? colors.darkButtons : colors.buttons)[variant]

/**
 * A variant without a pressed colour keeps its resting one while pressed. Icon and border fall
 * back in the same way, the background doesn't.
 */
export function getTextColor(variant: ButtonVariant, isDark: boolean, active: boolean) {
  const { text, textFeedback } = colorsOf(variant, isDark)
  return (active && textFeedback) || text
}

export function getIconColor(variant: ButtonVariant, isDark: boolean, active: boolean) {
  const { icon, iconFeedback } = colorsOf(variant, isDark)
  return (active && iconFeedback) || icon
}

/** A variant without a pressed background is transparent while pressed, whatever its resting one is. */
export function getBackgroundColor(variant: ButtonVariant, isDark: boolean, active: boolean) {
  const { container, containerFeedback } = colorsOf(variant, isDark)
  return (active ? containerFeedback : container) ?? colors.transparent
}

/** Nothing means: no border. */
export function getBorderColor(variant: ButtonVariant, isDark: boolean, active: boolean) {
  const { border, borderFeedback } = colorsOf(variant, isDark)
  return (active && borderFeedback) || border
}

/**
 * `isDark`, `active` and `variant` reach only the title's colour in `getStyles`; they don't change
 * the given `backgroundColor` or `borderColor`.
 */
export interface ButtonLook {
  variant: ButtonVariant
  size: ButtonSize
  isDark: boolean
  active: boolean
  enabled: boolean
  hasIcon: boolean
  hasOnlyIcon: boolean
  isIconLeft: boolean
  borderRadius: number
  backgroundColor: string
  borderless: boolean
  borderColor?: string
  isDashed: boolean
}

function getPadding({ size, hasIcon, hasOnlyIcon, isIconLeft }: ButtonLook): ViewStyle {
  // Comes first, so a lone icon gets a square without padding, whatever `hasIcon` and `isIconLeft`
  // say.
  if (hasOnlyIcon) return { width: HEIGHTS[size], height: HEIGHTS[size] }
  const padding = PADDINGS[size]
  // Without an icon both sides are equal, and `isIconLeft` makes no difference. With one, only its
  // own side loses `EMPTY_SIDE_SIZES`.
  const iconSide = hasIcon ? padding - EMPTY_SIDE_SIZES[size] : padding
  return { paddingLeft: isIconLeft ? iconSide : padding, paddingRight: isIconLeft ? padding : iconSide }
}

export function getStyles(look: ButtonLook) {
  const { variant, size, isDark, active, enabled, borderless, borderColor } = look
  // Without a colour there is no width either, so a button without a border doesn't give up two
  // points on each side for an invisible one.
  const border: ViewStyle =
    borderless || !borderColor
      ? {}
      : { borderWidth: 2, borderColor, borderStyle: look.isDashed ? 'dashed' : 'solid' }
  const container: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    minHeight: HEIGHTS[size], // more with a title of two lines
    paddingVertical: spacing['3xs'],
    borderRadius: look.borderRadius,
    borderCurve: 'continuous',
    opacity: enabled ? 1 : 0.5,
    backgroundColor: look.backgroundColor,
    ...border,
    ...getPadding(look),
  }
  const title = {
    ...hackFontWeight('semibold'),
    flexShrink: 1,
    fontSize: dimens['4xs'],
    lineHeight: typographies['14'].lineHeight,
    color: getTextColor(variant, isDark, active),
  } satisfies TextStyle
  // The margin of an icon is on the side that faces the title: on the right of a left icon, on the
  // left of a right one.
  return {
    container,
    title,
    pressedOverlay: { ...StyleSheet.absoluteFill, backgroundColor: colors.lightOverlay },
    spinner: { paddingHorizontal: spacing['3xs'] },
    fullWidth: { width: '100%' },
    leftIcon: { marginRight: SIDE_SIZES[size] },
    rightIcon: { marginLeft: SIDE_SIZES[size] },
  } as const
}
