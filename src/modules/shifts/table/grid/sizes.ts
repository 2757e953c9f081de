import { useWindowDimensions } from 'react-native'

import { screenWidth } from '@/platform/screenSize'

const DAYS = 7
/** Of a day's column, where the week has to scroll. */
const DAY_WIDTH = 204
/** The hours of a shift still stand on one line. */
const LEAST_DAY_WIDTH = 160

/** Of the days' names, and the least of any row. */
export const DEFAULT_ROW_HEIGHT = 56

const NARROW_NAMES = 64

/** Of the employees' column: their pictures, and sideways their names, too. Half of a narrow window is left to the days. */
export function useNamesWidth(expanded: boolean): number {
  const { width } = useWindowDimensions()
  return expanded ? Math.min(screenWidth, width) / 2 : NARROW_NAMES
}

/** Of a day's column. A window as wide as a desk's shows the whole week, from edge to edge. */
export function useDayWidth(expanded: boolean): number {
  const { width } = useWindowDimensions()
  const share = (width - useNamesWidth(expanded)) / DAYS
  return share < LEAST_DAY_WIDTH ? DAY_WIDTH : share
}
