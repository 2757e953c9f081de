import { useEffect, useState } from 'react'

import { screenKeyboard } from '@/platform/keyboard'

/** Whether the keyboard covers part of the screen. On Android only "did" ever tells. */
export function useKeyboardShown({ behavior = 'will' }: { behavior?: 'will' | 'did' } = {}) {
  const [keyboardShown, setKeyboardShown] = useState(false)
  useEffect(() => screenKeyboard.addListener(behavior, setKeyboardShown), [behavior])
  return { keyboardShown }
}
