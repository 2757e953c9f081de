import { useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, type ScrollViewProps, StyleSheet } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'
import { Gradient } from '@/platform/gradient'

const LONGEST_FADE = 150
/** The sheet changes its height in many small steps. */
const UNTIL_SETTLED = 100

const SHEET = colors.radical1000
const FADING = `${SHEET}00` as const

interface Place {
  offset: number
  /** How far the list can be scrolled at all. */
  scrollable: number
}

/** Follows how far a list is scrolled. Each step begins at the top. */
export function useListOverlay(step: string) {
  const contentHeight = useRef(0)
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [scrollable, setScrollable] = useState(0)
  const [scrolled, setScrolled] = useState({ step, offset: 0 })
  useEffect(() => () => clearTimeout(settling.current), [])

  const scrollProps = {
    onContentSizeChange: (_width, height) => {
      contentHeight.current = height
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      const visible = nativeEvent.layout.height
      clearTimeout(settling.current)
      settling.current = setTimeout(() => {
        if (contentHeight.current) setScrollable(contentHeight.current - visible)
      }, UNTIL_SETTLED)
    },
    onScroll: ({ nativeEvent }) => setScrolled({ step, offset: nativeEvent.contentOffset.y }),
  } satisfies ScrollViewProps
  const place: Place = { scrollable, offset: scrolled.step === step ? scrolled.offset : 0 }
  return { scrollProps, place }
}

/** The list fades out towards the sides on which there is more of it. */
export function ListOverlay({ offset, scrollable }: Place) {
  if (scrollable <= 0) return null
  const above = LONGEST_FADE * Math.min(Math.max(offset / scrollable, 0), 1)
  return (
    <>
      <Gradient colors={[SHEET, FADING]} style={[styles.fade, { top: 0, height: above }]} />
      <Gradient colors={[FADING, SHEET]} style={[styles.fade, { bottom: 0, height: LONGEST_FADE - above }]} />
    </>
  )
}

const styles = StyleSheet.create({ fade: { position: 'absolute', left: 0, right: 0 } })
