import { dimensions } from '@/orlim/foundations/classicTheme'
import { tokenIconSizes } from '@/orlim/icons/TokenIcon'

/** Gives folders and documents rows of one height, with a tag or without, and their names one line to begin at. */
export const rowIcon = {
  width: tokenIconSizes.advanced,
  height: dimensions.s48,
  justifyContent: 'center',
} as const
