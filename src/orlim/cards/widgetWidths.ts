import { StyleSheet, useWindowDimensions } from 'react-native'

import { dimensions } from '@/orlim/foundations/baseTheme'
import { LARGEST_COLUMN, screenDimens } from '@/orlim/foundations/tokens'
import { screenWidth } from '@/platform/screenSize'

export const SMALL_WIDGET_WIDTH = dimensions.s100
export const LARGE_WIDGET_WIDTH = dimensions.s160

const GAP = 16
/** So much of the next card looks in from the side: there is more to the right. */
const PEEK = 6
const available = Math.min(screenWidth, LARGEST_COLUMN) - 2 * screenDimens.horizontalSpacing

/** Widths of the cells in a row that scrolls sideways; fixed when the app starts. */
export const styles = StyleSheet.create({
  fullScreenVariant: { width: available },
  halfScreenVariant: { width: (available - GAP - PEEK) / 2 },
  thirdScreenVariant: { width: (available - 2 * GAP - PEEK) / 3 },
  smallVariant: { width: SMALL_WIDGET_WIDTH },
  largeVariant: { width: LARGE_WIDGET_WIDTH },
})

/** Larger letters need more room: their words would be broken. */
export const useSmallWidgetWidth = () => SMALL_WIDGET_WIDTH * Math.max(1, useWindowDimensions().fontScale)
