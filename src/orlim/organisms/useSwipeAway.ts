import { useState } from 'react'
import { Animated, Dimensions, PanResponder } from 'react-native'
import { hasNativeDriver } from '@/platform/nativeDriver'

const FAST_RELEASE = 20

/** Lets a view be swiped off the screen sideways, and tells when it is gone. A short, slow swipe lets it spring back. */
export function useSwipeAway(onGone: () => void) {
  const [swipe] = useState(() => {
    const offset = new Animated.Value(0)
    const windowWidth = Dimensions.get('window').width

    const settle = (distance: number, speed: number) => {
      const isThrown = Math.abs(distance) > windowWidth / 5 || Math.abs(speed) > FAST_RELEASE
      const toValue = isThrown ? Math.sign(distance || speed) * windowWidth : 0
      const animation = { toValue, useNativeDriver: hasNativeDriver }
      Animated.spring(offset, animation).start(({ finished }) => finished && isThrown && onGone())
    }
    const responder = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false, // a mouse would select the text instead
      onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
      onPanResponderRelease: (_event, { dx, vx }) => settle(dx, vx),
      onPanResponderTerminate: () => settle(0, 0),
    })
    return { offset, handlers: responder.panHandlers }
  })
  return swipe
}
