import { type RefObject, useCallback, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, type View } from 'react-native'

import { screenKeyboard } from '@/platform/keyboard'

import { RevealContext } from './revealContext'

interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>
  /** How far the input that is written in stays above the keyboard. */
  inputMargin: number
}

/** A toast that says what is wrong lies over the top of the content, in two lines on a narrow phone. */
const TOAST_HEIGHT = 88

/** A scroll view that keeps the input which is written in clear of the keyboard, with some room below it. */
export function KeyboardAwareScrollView({ ref, inputMargin, ...scrollProps }: KeyboardAwareScrollViewProps) {
  const content = useRef<View>(null)
  const offset = useRef(0)
  const getContent = useCallback(
    (): View | null => content.current ?? ref.current?.getInnerViewNode(), // browsers leave `innerViewRef` empty
    [ref],
  )

  // A keyboard takes its height from the screen, and so from here.
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const input = screenKeyboard.getFocusedInput()
    const inner = getContent()
    if (!input || !inner) return
    input.measureLayout(
      inner,
      (_left, top, _width, height) => {
        const lowestOffset = Math.min(top, top + height + inputMargin - nativeEvent.layout.height)
        if (offset.current < lowestOffset) ref.current?.scrollTo({ y: lowestOffset })
      },
      () => {}, // the input stands elsewhere, in the header for one
    )
  }

  const reveal = useCallback(
    (view: RefObject<View | null>) => {
      const inner = getContent()
      if (!inner) return
      view.current?.measureLayout(inner, (_left, top) =>
        ref.current?.scrollTo({ y: Math.max(0, top - Math.max(inputMargin, TOAST_HEIGHT)) }),
      )
    },
    [getContent, inputMargin, ref],
  )

  return (
    <RevealContext value={reveal}>
      <ScrollView
        ref={ref}
        innerViewRef={content as RefObject<View>} // the library's type leaves out that it starts empty
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y
        }}
        onLayout={handleLayout}
        {...scrollProps}
      />
    </RevealContext>
  )
}
