import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { OnceUp } from '@/orlim/organisms/sheets/OnceUp'
import { SheetScrollView } from '@/orlim/organisms/sheets/SheetScrollView'
import { readingFocus } from '@/platform/readingFocus'

import { Indicator } from './Indicator'
import { Slide } from './Slide'
import type { Celebration } from './useCelebrations'

/** What a person and a few words to them need, as a part of the window. */
const LEAST_HEIGHT = 0.65

interface CarouselProps {
  items: readonly Celebration[]
  isCovered: boolean
}

/** One person after another, each for a few seconds. It waits for whoever writes, reads or has a finger on it. */
export function Carousel({ items, isCovered }: CarouselProps) {
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const [index, setIndex] = useState(0)
  const [isWriting, setIsWriting] = useState(false)
  const [isHeld, setIsHeld] = useState(false)
  const [isInFocus, setIsInFocus] = useState(false)
  const isReading = readingFocus.useIsReading()
  /** How often a slide has come by itself: a press that was meant for the last one must not reach it. */
  const [turns, setTurns] = useState(0)
  const current = items[Math.min(index, items.length - 1)]
  if (!current) return null

  const leadTo = (place: number) => {
    if (place < 0 || place >= items.length) return undefined
    return () => {
      setIndex(place)
      setIsWriting(false) // the field goes with its person, and may not say that it was left
    }
  }
  const next = leadTo(index + 1)
  const turn =
    next &&
    (() => {
      next()
      setTurns(turns + 1)
    })
  return (
    <SheetScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.md }]}
    >
      <View
        style={[styles.card, { minHeight: height * LEAST_HEIGHT }]}
        onTouchStart={() => setIsHeld(true)}
        onTouchEnd={() => setIsHeld(false)}
        onTouchCancel={() => setIsHeld(false)}
        onFocus={({ target }) => setIsInFocus(readingFocus.isByKeyboard(target))}
        onBlur={() => setIsInFocus(false)}
      >
        {items.length > 1 && (
          <Indicator
            currentIndex={index}
            total={items.length}
            paused={isCovered || isWriting || isHeld || isInFocus || isReading}
            onNext={turn}
          />
        )}
        <Slide
          {...current}
          onPressLeft={leadTo(index - 1)}
          onPressRight={next}
          onFocusInput={() => setIsWriting(true)}
          onBlurInput={() => setIsWriting(false)}
        />
        {turns > 0 && <OnceUp key={turns} />}
      </View>
    </SheetScrollView>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: spacing.md, paddingTop: spacing.md },
  card: {
    flexGrow: 1,
    gap: spacing.xl,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: baseColors.darker080,
    borderRadius: cornerRadius.xl,
    backgroundColor: baseColors.grey100,
  },
})
