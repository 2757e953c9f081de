import { type RefObject, useEffect } from 'react'
import type { HostInstance } from 'react-native'

import { readingFocus } from '@/platform/readingFocus'

/** Names the dialog in which a view stands, also anew when another heading takes the first one's place. */
export function useDialogName(inside: RefObject<HostInstance | null>) {
  useEffect(() => {
    if (inside.current) readingFocus.nameDialog(inside.current)
  })
}
