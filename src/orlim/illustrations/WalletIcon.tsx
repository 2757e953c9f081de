/*
 * Draws a fixed line icon at size 33; props from the caller come last and so replace these values.
 */
import { memo } from 'react'

import { OutlineDrawing, type OutlineDrawingProps } from './OutlineDrawing'

export const WalletIcon = memo(function WalletIcon(props: OutlineDrawingProps) {
  return (
    <OutlineDrawing
      size={33}
      path="M25 11V8a3 3 0 0 0-3-3H8a3 3 0 0 0 0 6h18a3 3 0 0 1 3 3v11a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3V8M22 17.5a2 2 0 1 0 0 4 2 2 0 0 0 0-4"
      {...props}
    />
  )
})
