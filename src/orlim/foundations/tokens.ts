import { borderRadius, dimensions } from './baseTheme'
import { buttonColors, darkButtonColors } from './buttonColors'
import { roles } from './roles'

export const colors = { ...roles, buttons: buttonColors, darkButtons: darkButtonColors } as const

export const cornerRadius = {
  xs: borderRadius.abs04,
  sm: borderRadius.abs08,
  md: borderRadius.abs010,
  lg: borderRadius.abs012,
  xl: borderRadius.abs016,
  '2xl': borderRadius.abs024,
  full: borderRadius.abs999,
} as const

/** Gaps and margins. */
export const spacing = {
  '3xs': dimensions.s4,
  '2xs': dimensions.s6,
  xs: dimensions.s8,
  sm: dimensions.s12,
  md: dimensions.s16,
  lg: dimensions.s20,
  xl: dimensions.s24,
  '2xl': dimensions.s32,
} as const

/** Sizes of elements. */
export const dimens = {
  '6xs': dimensions.s8,
  '5xs': dimensions.s12,
  '4xs': dimensions.s16,
  '3xs': dimensions.s20,
  '2xs': dimensions.s24,
  xs: dimensions.s32,
  sm: dimensions.s40,
  md: dimensions.s48,
  lg: dimensions.s56,
  xl: dimensions.s64,
  '2xl': dimensions.s72,
} as const

export const iconSizes = {
  xxs: dimensions.s16,
  xs: dimensions.s20,
  md: dimensions.s24,
  lg: dimensions.s32,
} as const

export type IconSizeName = keyof typeof iconSizes

/** The distances that content keeps from the edges of a screen. */
export const screenDimens = {
  verticalSpacing: dimensions.s20,
  horizontalSpacing: dimensions.s16,
} as const

/** At a desk the content stays a column in the middle of the window: what belongs together must not lie far apart. */
export const LARGEST_COLUMN = 800
export const columnStyle = { width: '100%', maxWidth: LARGEST_COLUMN, alignSelf: 'center' } as const

/** A sheet holds less, and stays narrower still. */
export const LARGEST_SHEET = 560

export function getScreenWrapperStyle() {
  return {
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingBottom: screenDimens.verticalSpacing,
  }
}
