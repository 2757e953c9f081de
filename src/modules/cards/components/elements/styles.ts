/*
 * Fonts and element styles for the issuer's pages. The fonts are functions because their addresses
 * are worked out when a page is built.
 */
import { baseColors } from '@/orlim/foundations/baseTheme'

import { getAddresses } from './addresses'

/**
 * Names the font both where it is loaded and where it is used; the two have to agree.
 */
const OCR = 'OCR A Extended'

export const getOcraFont = () => ({
  family: OCR,
  src: `url(${getAddresses().staticFiles}/OCRAExtended/OCRAExtended.woff2)`,
  weight: '400',
  display: 'block',
})

export const getInterFont = () => ({
  cssSrc: `${getAddresses().fontStylesheets}/css2?family=Inter:wght@500&display=swap`,
})

/** The ground that digits stand on. */
type Variant = 'dark' | 'light'

const printed = (variant: Variant, fontSize: string) => ({
  base: {
    fontFamily: OCR,
    color: variant === 'dark' ? baseColors.grey000 : baseColors.grey1000,
    letterSpacing: 'normal',
    lineHeight: 1,
    fontSize,
  },
})

/**
 * The same size as the groups of HiddenCardNumber, which also have a line height of 20.
 */
export const cardNumberStyle = (variant: Variant) => printed(variant, '20px')
export const cvcStyle = (variant: Variant) => printed(variant, '16px')

export const pinStyle = {
  base: {
    fontFamily: 'Inter',
    fontWeight: 500,
    fontSize: '30px',
    color: baseColors.grey800,
    textAlign: 'center',
  },
}

export const copyButtonStyle = { base: { lineHeight: '56px' } }
