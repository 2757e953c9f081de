/*
 * Draws a fixed line icon at size 32; the caller's props are spread last, so what they set wins
 * over these values.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const TimeOffIcon = memo(function TimeOffIcon(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={32}
      path="M17 11c-2-5.2-9.6-6-13-.8M17 11c1.4-5 7.800-6.2 11-1.2M17 11c-5-.6-8.800 2.4-8.6 7.4M17 11c4.6.2 7.2 3.2 6.800 7.4M17 11c-2.4 5-3.6 10.6-3.2 17M6 28h18"
      {...props}
    />
  )
})
