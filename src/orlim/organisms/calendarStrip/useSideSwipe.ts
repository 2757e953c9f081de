import { useEffect, useState } from 'react'
import { Animated, Dimensions, Easing, PanResponder } from 'react-native'

import { hasNativeDriver } from '@/platform/nativeDriver'
import { useEffectEvent } from '@/platform/useEffectEvent'

const LONG_ENOUGH = 72
const FAST_ENOUGH = 0.3

type Step = 1 | -1

function move(offset: Animated.Value, toValue: number, onMoved?: () => void) {
  const easing = toValue === 0 ? Easing.out(Easing.quad) : Easing.in(Easing.quad)
  const movement = Animated.timing(offset, {
    toValue,
    easing,
    duration: 160,
    useNativeDriver: hasNativeDriver,
  })
  movement.start(onMoved) // also when the next swipe cuts it short
}

function createSwipe(onTurned: (step: Step) => void) {
  const offset = new Animated.Value(0)
  let start = 0
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
      start = nativeEvent.pageX
      return false
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
    onPanResponderRelease: ({ nativeEvent }, { vx }) => {
      // Not the responder's own distance: on a busy phone it has missed most of a quick flick.
      const distance = nativeEvent.pageX - start
      const step = distance < 0 ? 1 : -1
      const isMeant = Math.abs(distance) > LONG_ENOUGH || -step * vx > FAST_ENOUGH
      if (isMeant) move(offset, -step * Dimensions.get('window').width, () => onTurned(step))
      else move(offset, 0)
    },
    onPanResponderTerminate: () => move(offset, 0),
  })
  return { offset, panHandlers }
}

/** A browser takes a swipe that nobody claims for "back a page". Phones ignore this style. */
const claimed: object = { touchAction: 'pan-y' }

/** Lets pages follow a finger sideways. `onSwipe` turns the page while it is out of sight. */
export function useSideSwipe(onSwipe: (step: Step) => void) {
  const [turned, setTurned] = useState<{ step: Step }>()
  const [{ offset, panHandlers }] = useState(() => createSwipe(step => setTurned({ step })))

  const showNextPage = useEffectEvent((step: Step) => {
    onSwipe(step)
    offset.setValue(step * Dimensions.get('window').width)
    move(offset, 0)
  })
  useEffect(() => {
    if (turned) showNextPage(turned.step)
  }, [turned])

  return {
    /** For what stays in its place: the pages may be out of sight when the next swipe starts. */
    frame: { ...panHandlers, style: claimed },
    pages: { style: { transform: [{ translateX: offset }] } },
  }
}
