import { useState } from 'react'
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions, type TypographyName } from '@/orlim/foundations/classicTheme'

interface RatingSliderProps {
  /** What is rated. */
  label: string
  minimumValue: number
  maximumValue: number
  /** Without one, nothing has been answered yet. */
  value: number | undefined
  /** What the marks stand for, where that has a name. */
  customDescriptions?: Readonly<Record<number, string | undefined>>
  customStyles?: { descriptionFontSize?: TypographyName }
  onChange: (value: number) => void
}

const THUMB = 28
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

/** A scale of whole marks. Each press or drag gives the mark that it lands on, also the one where the thumb rests at first. */
export function RatingSlider({
  label,
  minimumValue,
  maximumValue,
  value,
  customDescriptions,
  customStyles,
  onChange,
}: RatingSliderProps) {
  const [width, setWidth] = useState(0)
  const distance = maximumValue - minimumValue
  const isAnswered = value !== undefined
  const text = isAnswered ? (customDescriptions?.[value] ?? String(value)) : undefined
  const clamp = (mark: number) => Math.min(Math.max(mark, minimumValue), maximumValue)
  const placeOf = (mark: number) => `${distance > 0 ? ((mark - minimumValue) / distance) * 100 : 0}%` as const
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
    if (change !== undefined) choose(isAnswered ? clamp(value + change) : minimumValue)
    return change !== undefined
  }
  const forKeyboards: object = {
    tabIndex: 0,
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (step(event.key)) event.preventDefault() // the page would scroll
    },
  }

  return (
    <View style={styles.slider}>
      <TextComponent
        fontSize={customStyles?.descriptionFontSize ?? '12'}
        fontWeight="bold"
        color="viridian1200"
        textAlign="center"
      >
        {text ?? ' '}
      </TextComponent>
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
          aria-valuenow={value}
          aria-valuetext={text}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={styles.scale}
        >
          <View style={styles.track}>
            {isAnswered && <View style={[styles.filling, { width: place }]} />}
            {distance > 0 &&
              distance < MOST_DOTS &&
              Array.from({ length: distance + 1 }, (_, index) => (
                <View key={index} style={[styles.dot, { left: placeOf(minimumValue + index) }]} />
              ))}
            <View style={[styles.thumb, { left: place }, isAnswered && styles.chosen]} />
          </View>
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        {[minimumValue, maximumValue].map((end, index) => (
          <TextComponent key={index} fontSize="12" color="grey800">
            {end}
          </TextComponent>
        ))}
      </View>
    </View>
  )
}

const DOT = 6

const styles = StyleSheet.create({
  slider: { width: '100%' },
  scale: { height: dimensions.s44, justifyContent: 'center', paddingHorizontal: THUMB / 2 },
  track: { height: DOT, borderRadius: DOT / 2, backgroundColor: colors.grey400 },
  filling: { height: DOT, borderRadius: DOT / 2, backgroundColor: colors.viridian1000 },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    marginLeft: -DOT / 2,
    borderRadius: DOT / 2,
    backgroundColor: colors.grey600,
  },
  thumb: {
    position: 'absolute',
    top: (DOT - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderWidth: 2,
    borderColor: colors.grey700,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.white, backgroundColor: colors.viridian1000 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: dimensions.s8 },
})
