import { useWindowDimensions } from 'react-native'

import { dimensions } from '@/orlim/foundations/baseTheme'
import { LARGEST_COLUMN, screenDimens } from '@/orlim/foundations/tokens'

const SMALL_WIDGET_WIDTH = dimensions.s100
const LARGE_WIDGET_WIDTH = dimensions.s160

/** Between two cells. Their shares of a phone's width leave a little more. */
export const CELL_GAP = 12
const GAP = 16
/** So much of the next card looks in from the side: there is more to the right. */
const PEEK = 6

/** Widths of the cells in a row that scrolls sideways. */
export function useCellWidths() {
  const { width } = useWindowDimensions()
  const available = Math.min(width, LARGEST_COLUMN) - 2 * screenDimens.horizontalSpacing
  const share = (cells: number) => (available - (cells - 1) * GAP - PEEK) / cells
  return {
    whole: available,
    half: share(2),
    third: Math.max(share(3), SMALL_WIDGET_WIDTH),
    small: SMALL_WIDGET_WIDTH,
    large: LARGE_WIDGET_WIDTH,
    /** At a desk the row breaks, and a card that is left alone would grow as wide as all others together. */
    largest: width > LARGEST_COLUMN ? (available - 2 * CELL_GAP) / 3 : undefined,
  }
}

/** Larger letters need more room: their words would be broken. */
export const useSmallWidgetWidth = () => SMALL_WIDGET_WIDTH * Math.max(1, useWindowDimensions().fontScale)
