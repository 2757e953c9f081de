/*
 * Draws a sheet with a folded corner; the caller's colour and measures come last and win over the
 * defaults.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const File = memo(function File(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={32}
      path="M19 4H9a3 3 0 0 0-3 3v18a3 3 0 0 0 3 3h14a3 3 0 0 0 3-3V11zM19 4v5a2 2 0 0 0 2 2h5"
      {...props}
    />
  )
})
