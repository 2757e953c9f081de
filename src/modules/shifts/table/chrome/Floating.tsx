/*
 * Slides its children up from below with a spring and back down again. `visible` sets the
 * direction, while `isThere` keeps the children mounted until the way down has ended.
 */
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { spring } from '@/orlim/foundations/spring'

interface FloatingProps {
  visible: boolean
  withSafeBottom?: boolean
}

const OUT_OF_VIEW = 150

/** Comes up from below what it lies on. */
export function Floating({ visible, withSafeBottom = false, children }: PropsWithChildren<FloatingProps>) {
  const { bottom } = useSafeAreaInsets()
  const [lowered] = useState(() => new Animated.Value(OUT_OF_VIEW))
  const [isThere, setIsThere] = useState(visible)
  // Set during rendering, so the children are mounted before the effect starts to move them.
  if (visible && !isThere) setIsThere(true)
  useEffect(() => {
    const move = Animated.spring(lowered, { ...spring, toValue: visible ? 0 : OUT_OF_VIEW })
    // What can't be seen must not be found by a keyboard or a screen reader either.
    move.start(({ finished }) => finished && !visible && setIsThere(false))
    // When `visible` turns true halfway down, this stops the old spring. Its callback then gets
    // `finished` as false and can't unmount what is coming back.
    return () => move.stop()
  }, [lowered, visible])
  if (!isThere) return null
  return (
    <Animated.View
      pointerEvents={visible ? 'box-none' : 'none'}
      style={[
        styles.floating,
        { bottom: dimensions.s16 + (withSafeBottom ? bottom : 0), transform: [{ translateY: lowered }] },
      ]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', right: 0, left: 0, alignItems: 'center' },
})
