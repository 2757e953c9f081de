import { useState } from 'react'

/** Whether a form still waits to be drawn. What it asks for later, as by "Try again", doesn't take it away from people. */
export function useFirstLoad(isLoading: boolean): boolean {
  const [isDrawn, setIsDrawn] = useState(false)
  if (!isLoading && !isDrawn) setIsDrawn(true)
  return isLoading && !isDrawn
}
