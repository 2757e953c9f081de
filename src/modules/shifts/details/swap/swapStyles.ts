/*
 * The frame shared by the swap card and its skeleton; hidden overflow clips content to the rounded
 * corners.
 */
import { StyleSheet } from 'react-native'

import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

export const swapStyles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs016,
    backgroundColor: colors.white,
  },
})
