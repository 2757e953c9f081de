import { useRef } from 'react'
import type { ScrollView as PlatformScrollView, ScrollViewProps } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { useInputInSight } from '../useInputInSight'
import { useSheetParts } from './sheetParts'

/** What scrolls in a sheet and may hold something to write in, which stays clear of the keyboard with its button. */
export function SheetScrollView({ onLayout, onScroll, ...props }: ScrollViewProps) {
  const { ScrollView } = useSheetParts()
  const scrollView = useRef<PlatformScrollView>(null)
  const { scrollProps } = useInputInSight(scrollView, dimensions.s16)
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled" // or the first press on a button would only put the keyboard away
      {...props}
      {...scrollProps}
      ref={scrollView}
      onLayout={event => {
        scrollProps.onLayout(event)
        onLayout?.(event)
      }}
      onScroll={event => {
        scrollProps.onScroll(event)
        onScroll?.(event)
      }}
    />
  )
}
