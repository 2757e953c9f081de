/*
 * Draws a fixed line icon at size 33, unless the caller's props, which are spread last, set
 * something else.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const TimePlanningIcon = memo(function TimePlanningIcon(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={33}
      path="M27.5 14V8a3 3 0 0 0-3-3H8a3 3 0 0 0-3 3v17a3 3 0 0 0 3 3h6M10.5 11.5h11M10.5 17h4M23 17.5a6 6 0 1 0 0 12 6 6 0 0 0 0-12M23 20.5v3l2 1.5"
      {...props}
    />
  )
})
