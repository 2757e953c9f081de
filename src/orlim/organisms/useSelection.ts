import { useState } from 'react'

import { useLatestCallback } from '@/platform/useEffectEvent'

/**
 * The chosen value of a list. A tap moves the mark at once, before the caller hears of it; a new value from the
 * caller moves it too.
 */
export function useSelection<Value>(given: Value | undefined, onSelected: (value: Value) => void) {
  const [selection, setSelection] = useState({ given, current: given })
  if (selection.given !== given) setSelection({ given, current: given })

  // One function for good, or each tap would draw every row anew.
  const select = useLatestCallback((value: Value) => {
    setSelection(current => ({ ...current, current: value }))
    onSelected(value)
  })

  return { selected: selection.given === given ? selection.current : given, select }
}
