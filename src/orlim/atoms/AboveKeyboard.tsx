import { type RefObject, useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'

import { screenKeyboard } from '@/platform/keyboard'

interface AboveKeyboardProps extends ViewProps {
  ref?: RefObject<View | null>
}

/**
 * Fills its place, and keeps what is in it above the keyboard. React Native's own view for this is right only where its
 * parent begins at the top of the screen: below a banner, or the clock, it leaves as much covered as stands above it.
 */
export function AboveKeyboard({ ref, style, onLayout, ...viewProps }: AboveKeyboardProps) {
  const ownView = useRef<View>(null)
  const view = ref ?? ownView
  const [covered, setCovered] = useState(0)
  const measure = useCallback(() => {
    const keyboardTop = screenKeyboard.getTop()
    if (keyboardTop === undefined) return setCovered(0)
    view.current?.measureInWindow((_left, top, _width, height) =>
      setCovered(Math.max(0, top + height - keyboardTop)),
    )
  }, [view])
  useEffect(() => screenKeyboard.addListener('did', measure), [measure])
  return (
    <View
      {...viewProps}
      ref={view}
      onLayout={event => {
        measure()
        onLayout?.(event)
      }}
      style={[styles.filling, style, { paddingBottom: covered }]}
    />
  )
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
