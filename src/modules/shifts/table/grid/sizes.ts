import { useWindowDimensions } from 'react-native'

import { screenWidth } from '@/platform/screenSize'

const DAYS = 7
/** Of a day's column, where the week has to scroll. */
const CELL_WIDTH = 204
/** The hours of a shift still stand on one line. */
const LEAST_CELL_WIDTH = 160

/** Of the days' names, and the least of any row. */
export const DEFAULT_ROW_HEIGHT = 56

const NARROW_NAMES = 64
const WIDE_NAMES = screenWidth / 2

/** The column of the employees: their pictures, and sideways their names, too. */
export const widthOfNames = (expanded: boolean) => (expanded ? WIDE_NAMES : NARROW_NAMES)

/** Of a day's column. A window as wide as a desk's shows the whole week, from edge to edge. */
export function useCellWidth(expanded: boolean): number {
  const share = (useWindowDimensions().width - widthOfNames(expanded)) / DAYS
  return share < LEAST_CELL_WIDTH ? CELL_WIDTH : share
}
