import { fonts } from '@/platform/fonts'

/** What the classic and the base theme hold alike. Import it from the theme that a file works with. */

/** The names under which the font files are registered. */
export const fontFamilies = {
  regular: 'InterNormal',
  medium: 'InterMedium',
  semibold: 'InterSemiBold',
  bold: 'InterBold',
  system: 'System',
  ocr: 'OcrAExtended',
} as const

export type FontWeightName = keyof typeof fontFamilies

export const fontWeights = { regular: '400', medium: '500', semibold: '600', bold: '700' } as const

export const letterSpacings = { tight: -1, normal: 0, wide: 1 } as const

export const zIndexes = { z_0: 0, z_10: 10, z_20: 20, z_30: 30, z_40: 40, z_50: 50, z_auto: 'auto' } as const

const shadowColor = '#1E1E31'

export const shadows = {
  xs: {
    shadowColor,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 8,
    elevation: 4,
  },
  base: {
    shadowColor,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.13,
    shadowRadius: 8,
    elevation: 5,
  },
  lg: {
    shadowColor,
    shadowOffset: { width: 0, height: 10 },
    shadowOpacity: 0.15,
    shadowRadius: 20,
    elevation: 6,
  },
} as const

export const HEADER_OFFSET = 40

/**
 * The weight of a text lies in its font family. Android would thicken a bold family once more if the numeric
 * weight said "700" too, so that one always stays "400".
 */
export function hackFontWeight(weight: FontWeightName = 'regular') {
  return { fontFamily: fonts.withFallback(fontFamilies[weight]), fontWeight: fontWeights.regular }
}
