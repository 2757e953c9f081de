/*
 * Draws a box seen from one corner, on a square of 32. Memoised, so it renders again only when its
 * colour or measures change.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const PlaceIcon = memo(function PlaceIcon(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={32}
      path="M14.8 4.3a2.4 2.4 0 0 1 2.4 0l8.6 4.9a2.4 2.4 0 0 1 1.2 2.1v9.4a2.4 2.4 0 0 1-1.2 2.1l-8.6 4.9a2.4 2.4 0 0 1-2.4 0l-8.6-4.9A2.4 2.4 0 0 1 5 20.7v-9.4a2.4 2.4 0 0 1 1.2-2.1zM5.6 10.1 16 16.1l10.4-6M16 16.1V28"
      {...props}
    />
  )
})
