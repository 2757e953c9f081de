import { baseColors } from '@/orlim/foundations/baseTheme'

/** How white surfaces answer a finger: rows and cards alike. */
export const pressFeedback = {
  color: baseColors.grey200,
  ripple: { color: baseColors.darker080 },
} as const
