import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

const FREE = { disabled: true }
const HELD = { disabled: false }

/**
 * Whoever is at the top of a list sees new rows at once. For whoever has scrolled, the row in sight stays in its place; the
 * library alone would do that at the top, too. For other `content`, the list starts at its top again.
 */
export function useHeldRow<Item>(list: RefObject<FlashListRef<Item> | null>, content = '') {
  const [scrolledIn, setScrolledIn] = useState<string>()
  const isAtTop = scrolledIn !== content
  return {
    maintainVisibleContentPosition: isAtTop ? FREE : HELD,
    followTop: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (nativeEvent.contentOffset.y <= 0) return setScrolledIn(undefined)
      // It knows the row that it held last, and would jump by all that has come above it since.
      if (isAtTop) list.current?.prepareForLayoutAnimationRender()
      setScrolledIn(content)
    },
  }
}
