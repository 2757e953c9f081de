import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

export interface ZoomableViewProps {
  maxZoom?: number
  /** What a double tap zooms to; the next one shows everything again. Without it a double tap does nothing. */
  doubleTapZoom?: number
  style?: StyleProp<ViewStyle>
}

/** Two fingers zoom its content and one moves it, never past the borders. */
export function ZoomableView({
  maxZoom = 4,
  doubleTapZoom,
  style,
  children,
}: PropsWithChildren<ZoomableViewProps>) {
  const size = useSharedValue({ width: 0, height: 0 })
  const zoom = useSharedValue(1)
  const x = useSharedValue(0)
  const y = useSharedValue(0)
  /** Where the gesture began: the zoom, and the point of the content that the finger holds. */
  const start = useSharedValue({ zoom: 1, x: 0, y: 0 })

  /** How far the content can move to one side until its border shows. */
  const room = (length: number, at: number) => {
    'worklet'
    return (length * (at - 1)) / 2
  }
  /** The point of the content that lies under a finger, both measured from the middle. */
  const hold = (fingerX: number, fingerY: number) => {
    'worklet'
    start.value = {
      zoom: zoom.value,
      x: (fingerX - size.value.width / 2 - x.value) / zoom.value,
      y: (fingerY - size.value.height / 2 - y.value) / zoom.value,
    }
  }
  /** Where the content has to lie so that the held point stays under the finger. */
  const place = (fingerX: number, fingerY: number, at: number) => {
    'worklet'
    const { width, height } = size.value
    const [roomX, roomY] = [room(width, at), room(height, at)]
    return {
      x: clamp(fingerX - width / 2 - start.value.x * at, -roomX, roomX),
      y: clamp(fingerY - height / 2 - start.value.y * at, -roomY, roomY),
    }
  }

  const pinch = Gesture.Pinch()
    .onStart(event => hold(event.focalX, event.focalY))
    .onUpdate(event => {
      const next = clamp(start.value.zoom * event.scale, 1, maxZoom)
      const target = place(event.focalX, event.focalY, next)
      zoom.value = next
      x.value = target.x
      y.value = target.y
    })
  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(event => hold(event.x, event.y))
    .onUpdate(event => {
      const target = place(event.x, event.y, zoom.value)
      x.value = target.x
      y.value = target.y
    })
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .enabled(doubleTapZoom !== undefined)
    .onEnd(event => {
      const next = zoom.value > 1 ? 1 : (doubleTapZoom ?? 1)
      hold(event.x, event.y)
      const target = place(event.x, event.y, next)
      zoom.value = withTiming(next)
      x.value = withTiming(target.x)
      y.value = withTiming(target.y)
    })

  const look = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: zoom.value }],
  }))
  return (
    <GestureHandlerRootView style={[styles.frame, style]}>
      <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan))}>
        <Animated.View
          collapsable={false}
          style={styles.filling}
          onLayout={({ nativeEvent }) => {
            size.value = nativeEvent.layout
          }}
        >
          {/* A browser would begin to drag the picture away. */}
          <Animated.View pointerEvents="none" style={[styles.filling, look]}>
            {children}
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' }, filling: { flex: 1 } })
