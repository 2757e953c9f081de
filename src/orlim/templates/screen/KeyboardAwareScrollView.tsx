import { type Ref, type RefObject, useEffect, useRef } from 'react'
import { ScrollView, type ScrollViewProps, TextInput } from 'react-native'

import { screenKeyboard } from '@/platform/keyboard'

interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>
  /** How far above the keyboard the focused input is to stand. */
  extraMargin: number
}

/** A scroll view that brings the focused input above the keyboard. Android does that for no screen by itself. */
export function KeyboardAwareScrollView({ ref, extraMargin, ...scrollProps }: KeyboardAwareScrollViewProps) {
  const margin = useRef(extraMargin)
  useEffect(() => {
    margin.current = extraMargin
  }, [extraMargin])

  useEffect(
    () =>
      screenKeyboard.addListener('did', isShown => {
        const input = TextInput.State.currentlyFocusedInput()
        if (!isShown || !input) return
        ref.current?.scrollResponderScrollNativeHandleToKeyboard(input, margin.current, true)
      }),
    [ref],
  )

  return (
    <ScrollView
      ref={ref as Ref<ScrollView>}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      {...scrollProps}
    />
  )
}
