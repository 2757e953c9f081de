import { screenWidth } from '@/platform/screenSize'

/** Of a day's column. */
export const CELL_WIDTH = 204
/** Of the days' names, and the least of any row. */
export const DEFAULT_ROW_HEIGHT = 56

const NARROW_NAMES = 64
const WIDE_NAMES = screenWidth / 2

/** The column of the employees: their pictures, and sideways their names, too. */
export const widthOfNames = (expanded: boolean) => (expanded ? WIDE_NAMES : NARROW_NAMES)
