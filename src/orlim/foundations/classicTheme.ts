/*
 * Derives the classic theme's colours from the base theme and sets its text styles, radii and
 * sizes beside them. Eight base names are taken out and the rest is passed on, so a colour newly
 * added to baseColors also appears here unless it is listed among those eight. Weights, shadows
 * and the like are handed through from primitives.
 */
import { baseColors } from './baseTheme'

/**
 * The classic theme: the vocabulary of `TextComponent` and of most feature screens. It shares its values with
 * the base theme but not all of its names.
 */
const {
  radical1000_080: _radicalTint,
  viridian800_080: _viridianTint,
  darker800: _darker800,
  lighter320: _lighter320,
  lighter200: _lighter200,
  lighter120: _lighter120,
  tangerine200: _tangerine200,
  transparent: _transparent,
  ...sharedColors
} = baseColors

/**
 * Keys after the spread win, so a base colour of the same name would be replaced here.
 */
export const colors = {
  ...sharedColors,
  black06: 'rgba(0,0,0,0.06)',
  black024: 'rgba(0,0,0,0.24)',
  dataBackground6: '#FFDFCD',
  fuchsia200: '#F3DFEE',
  fuchsia1000: '#CE81BD',
  purple200: '#E1DFFA',
} as const

/**
 * Follows the object above, so removing a colour turns its uses by name into type errors.
 */
export type ColorName = keyof typeof colors

export const colorScheme = {
  surface: colors.white,
  onSurface: colors.grey1000,
  background: colors.grey200,
  onBackground: colors.grey1000,
} as const

/** A key names a text style, not its font size: "24" is 26 high. */
export const typographies = {
  '9': { fontSize: 7, lineHeight: 8 },
  '10': { fontSize: 8, lineHeight: 8 },
  '11': { fontSize: 10, lineHeight: 10 },
  '12': { fontSize: 12, lineHeight: 16 },
  '14': { fontSize: 14, lineHeight: 20 },
  '16': { fontSize: 16, lineHeight: 24 },
  '18': { fontSize: 18, lineHeight: 28 },
  '20': { fontSize: 20, lineHeight: 28 },
  '24': { fontSize: 26, lineHeight: 32 },
  '40': { fontSize: 40, lineHeight: 48 },
} as const

export type TypographyName = keyof typeof typographies

/**
 * The number in a key is the radius itself; 999 exceeds half the height of usual elements and
 * gives them round ends.
 */
export const borderRadius = {
  abs02: 2,
  abs04: 4,
  abs08: 8,
  abs10: 10,
  abs012: 12,
  abs016: 16,
  abs020: 20,
  abs021: 21,
  abs024: 24,
  abs028: 28,
  abs999: 999,
} as const

export const dimensions = {
  s2: 2,
  s4: 4,
  s6: 6,
  s8: 8,
  s10: 10,
  s12: 12,
  s16: 16,
  s20: 20,
  s24: 24,
  s26: 26,
  s32: 32,
  s36: 36,
  s40: 40,
  s43: 43,
  s44: 44,
  s45: 45,
  s48: 48,
  s52: 52,
  s55: 55,
  s56: 56,
  s64: 64,
  s72: 72,
  s80: 80,
  s88: 88,
  s96: 96,
  s128: 128,
} as const

export type { FontWeightName } from './primitives'
export {
  fontFamilies,
  fontWeights,
  HEADER_OFFSET,
  hackFontWeight,
  letterSpacings,
  shadows,
  zIndexes,
} from './primitives'
