import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { useEffectEvent } from '@/platform/useEffectEvent'

/** In milliseconds. */
export const UNFOLDS_FOR = 200

interface UnfoldingProps {
  isOpen: boolean
  /** It was closed, and nothing of it is left to be seen. */
  onFolded?: () => void
}

/**
 * What is opened and closed again: it grows to its height, so that everything below moves on instead of jumping.
 * What is open from the start just stands there, and whoever asked for less motion sees none.
 */
export function Unfolding({ isOpen, onFolded, children }: PropsWithChildren<UnfoldingProps>) {
  const [isBuilt, setIsBuilt] = useState(isOpen)
  const [isMeasured, setIsMeasured] = useState(false)
  if (isOpen && !isBuilt) setIsBuilt(true)

  const height = useSharedValue(0)
  const progress = useSharedValue(isOpen ? 1 : 0)
  const isReady = isMeasured || !isOpen // until then it would grow to nothing, and jump to where it should be
  useEffect(() => {
    if (!isReady) return
    // What has opened or closed it may keep a slow phone busy for longer than all of the movement takes.
    const start = requestAnimationFrame(() => {
      progress.value = withTiming(isOpen ? 1 : 0, { duration: UNFOLDS_FOR }, isFinished => {
        if (isFinished && !isOpen) scheduleOnRN(setIsBuilt, false)
      })
    })
    return () => cancelAnimationFrame(start)
  }, [isOpen, isReady, progress])

  const handleFolded = useEffectEvent(() => onFolded?.())
  useEffect(() => {
    if (!isBuilt) handleFolded()
  }, [isBuilt])

  const unfolding = useAnimatedStyle(() => ({
    height: progress.value === 1 ? 'auto' : progress.value * height.value,
    opacity: progress.value,
  }))

  if (!isBuilt) return null
  return (
    <Animated.View pointerEvents={isOpen ? 'auto' : 'none'} style={[styles.frame, unfolding]}>
      <View
        onLayout={({ nativeEvent }) => {
          height.value = nativeEvent.layout.height
          setIsMeasured(true)
        }}
      >
        {children}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })
