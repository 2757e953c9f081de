import { env } from '@/core/config'
import { HEADER_HEIGHT } from '@/orlim/foundations/headerHeights'

/** The catalogue's own bar takes this much above a story. */
const CATALOGUE_ROOM = 100

export const getMaxSheetHeight = (screenHeight: number, topInset: number) =>
  screenHeight - HEADER_HEIGHT - topInset - (env().catalogueEnabled ? CATALOGUE_ROOM : 0)

export interface SheetHeightProps {
  /** As high as the content. */
  fitContent?: boolean
  /** With `fitContent`: that height alone. */
  cantExpand?: boolean
  /** With `fitContent`: that height alone. */
  fixed?: boolean
  /** One tall height. */
  high?: boolean
}

/** What the panel needs to know to find its heights, lowest first; the content's own is measured by the panel. */
export function getSheetHeights(
  { fitContent, cantExpand, fixed, high }: SheetHeightProps,
  maxHeight: number,
) {
  if (!fitContent) {
    return { enableDynamicSizing: false, snapPoints: high ? [maxHeight] : ['40%', '90%'] }
  }
  if (cantExpand || fixed) {
    return { enableDynamicSizing: true, snapPoints: [], maxDynamicContentSize: maxHeight }
  }
  // One point less, so that a content too tall for the screen still leaves two different heights.
  return { enableDynamicSizing: true, snapPoints: [maxHeight], maxDynamicContentSize: maxHeight - 1 }
}
