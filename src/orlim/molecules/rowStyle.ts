import { dimensions } from '@/orlim/foundations/classicTheme'

/** A row of a list, and the skeleton that stands for it: both have to be of one height. */
export const rowStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: dimensions.s12,
  minHeight: dimensions.s56,
  paddingHorizontal: dimensions.s16,
  paddingVertical: dimensions.s12,
} as const
