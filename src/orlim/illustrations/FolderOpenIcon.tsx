/*
 * Draws an open folder on a square of 32. Given just a width, it keeps a height of 32, so pass
 * both to scale it.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const FolderOpenIcon = memo(function FolderOpenIcon(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={32}
      path="M26 14v-2.5A2.5 2.5 0 0 0 23.5 9h-7.900l-2.4-2.400A2 2 0 0 0 11.8 6H6.500A2.5 2.5 0 0 0 4 8.500v16A2.5 2.5 0 0 0 6.5 27h17.200a2.5 2.5 0 0 0 2.4-1.800l2.5-8.700A2 2 0 0 0 26.7 14H11a2.5 2.5 0 0 0-2.4 1.800L5.2 26.6"
      {...props}
    />
  )
})
