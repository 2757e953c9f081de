import { StyleSheet } from 'react-native'

import { colors, dimensions } from '@/orlim/foundations/classicTheme'

/** Cards of this feature have an outline, on the screen as in the sheet, whose ground is as white as they are. */
export const borderedCard = StyleSheet.create({
  outline: { borderWidth: 1, borderColor: colors.grey400 },
  content: { gap: dimensions.s16, padding: dimensions.s16 },
})
