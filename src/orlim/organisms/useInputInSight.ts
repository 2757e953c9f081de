import { type RefObject, useCallback, useRef } from 'react'
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native'

import { screenKeyboard } from '@/platform/keyboard'

/**
 * Has a scroll view keep the input that is written in clear of the keyboard, which takes its height from the screen, and
 * so from there.
 */
export function useInputInSight(scrollView: RefObject<ScrollView | null>, margin: number) {
  const content = useRef<View>(null)
  const offset = useRef(0)
  const getContent = useCallback(
    (): View | null => content.current ?? scrollView.current?.getInnerViewNode(), // browsers leave `innerViewRef` empty
    [scrollView],
  )

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const inner = getContent()
    const input = inner && screenKeyboard.getFocusedInput(inner)
    if (!input) return
    input.measureLayout(
      inner,
      (_left, top, _width, height) => {
        const lowestOffset = Math.min(top, top + height + margin - nativeEvent.layout.height)
        if (offset.current < lowestOffset) scrollView.current?.scrollTo({ y: lowestOffset })
      },
      () => {}, // the input stands elsewhere, in the header for one
    )
  }

  return {
    getContent,
    scrollProps: {
      innerViewRef: content as RefObject<View>, // the library's type leaves out that it starts empty
      scrollEventThrottle: 32,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y
      },
      onLayout: handleLayout,
    },
  }
}
