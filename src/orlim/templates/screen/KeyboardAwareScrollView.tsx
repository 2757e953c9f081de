import { type RefObject, useCallback } from 'react'
import { ScrollView, type ScrollViewProps, type View } from 'react-native'

import { useInputInSight } from '@/orlim/organisms/useInputInSight'
import { useScrolledLine } from '@/orlim/organisms/useScrolledLine'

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
  const inSight = useInputInSight(ref, inputMargin)
  const { getContent } = inSight
  const { line, markScrolled } = useScrolledLine()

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
      {line}
      <ScrollView
        ref={ref}
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        {...inSight.scrollProps}
        onScroll={event => {
          inSight.scrollProps.onScroll(event)
          markScrolled(event)
        }}
        {...scrollProps}
      />
    </RevealContext>
  )
}
