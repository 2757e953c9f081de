import { useState } from 'react'
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

interface ScaleProps {
  /** What is rated. */
  label: string
  minimumValue: number
  maximumValue: number
  /** Without one, nothing has been answered yet. */
  value: number | undefined
  /** What the value stands for. */
  text: string | undefined
  onChange: (value: number) => void
}

export const THUMB = 28
/** How far a finger moves before that is a drag, or a scroll of the page. */
const SLOP = 8
/** More dots than these would only make a line. */
const MOST_DOTS = 11

const STEPS: Partial<Record<string, number>> = {
  increment: 1,
  decrement: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
}

/** Each press or drag gives the mark that it lands on, also the one where the thumb rests at first. */
export function Scale({ label, minimumValue, maximumValue, value, text, onChange }: ScaleProps) {
  const [width, setWidth] = useState(0)
  const distance = Math.max(maximumValue - minimumValue, 0)
  const clamp = (mark: number) => Math.min(Math.max(mark, minimumValue), minimumValue + distance)
  const placeOf = (mark: number) => `${distance && ((mark - minimumValue) / distance) * 100}%` as const
  const place = placeOf(clamp(value ?? minimumValue))

  const choose = (mark: number) => {
    if (mark !== value) onChange(mark)
  }
  const chooseAt = ({ x }: { x: number }) => {
    const share = (x - THUMB / 2) / Math.max(width - THUMB, 1)
    choose(clamp(minimumValue + Math.round(share * distance)))
  }
  const press = Gesture.Tap()
    .maxDuration(60_000) // a slow press is one, too
    .maxDistance(SLOP * 2)
    .onEnd(chooseAt)
    .runOnJS(true)
  const drag = Gesture.Pan()
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onStart(chooseAt)
    .onUpdate(chooseAt)
    .runOnJS(true)

  const step = (name: string) => {
    const change = STEPS[name]
    if (change !== undefined) choose(value === undefined ? minimumValue : clamp(value + change))
    return change !== undefined
  }
  const forKeyboards: object = {
    tabIndex: 0,
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (step(event.key)) event.preventDefault() // the page would scroll
    },
  }

  return (
    <GestureDetector gesture={Gesture.Race(drag, press)} touchAction="pan-y">
      <View
        {...forKeyboards}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) => step(nativeEvent.actionName)}
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        // Without a value, browsers would report the middle as the answer.
        aria-valuenow={value ?? minimumValue}
        aria-valuetext={value === undefined ? `${minimumValue} – ${maximumValue}` : text}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.scale}
      >
        <View style={styles.track}>
          {value !== undefined && <View style={[styles.filling, { width: place }]} />}
          {distance > 0 &&
            distance < MOST_DOTS &&
            Array.from({ length: distance + 1 }, (_, index) => (
              <View key={index} style={[styles.dot, { left: placeOf(minimumValue + index) }]} />
            ))}
          <View style={[styles.thumb, { left: place }, value !== undefined && styles.chosen]} />
        </View>
      </View>
    </GestureDetector>
  )
}

const LINE = 6

const styles = StyleSheet.create({
  scale: { height: dimensions.s44, justifyContent: 'center', paddingHorizontal: THUMB / 2 },
  track: { height: LINE, borderRadius: LINE / 2, backgroundColor: colors.grey400 },
  filling: { height: LINE, borderRadius: LINE / 2, backgroundColor: colors.viridian1000 },
  dot: {
    position: 'absolute',
    width: LINE,
    height: LINE,
    marginLeft: -LINE / 2,
    borderRadius: LINE / 2,
    backgroundColor: colors.grey600,
  },
  thumb: {
    position: 'absolute',
    top: (LINE - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderWidth: 2,
    borderColor: colors.grey700,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.white, backgroundColor: colors.viridian1000 },
})
