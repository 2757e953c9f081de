import { type PropsWithChildren, type TouchEvent, useRef, useState } from 'react'
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native'

const PULL_TO_REFRESH = 72
const RESTING_HEIGHT = 56

/** A list that is pulled down at its top refreshes, as on the phone; the library's own control only draws the list. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  style,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const start = useRef<number>(undefined)
  const [pulled, setPulled] = useState(0)

  const handleTouchStart = ({ touches, target }: TouchEvent) => {
    start.current = isAtTop(target) ? touches[0]?.clientY : undefined
  }
  const handleTouchMove = ({ touches }: TouchEvent) => {
    if (start.current === undefined || refreshing) return
    setPulled(Math.max(0, Math.min(PULL_TO_REFRESH, ((touches[0]?.clientY ?? 0) - start.current) / 2)))
  }
  const handleTouchEnd = () => {
    if (pulled >= PULL_TO_REFRESH) onRefresh?.()
    setPulled(0)
  }

  const height = refreshing ? RESTING_HEIGHT : pulled
  const touches = { onTouchStart: handleTouchStart, onTouchMove: handleTouchMove, onTouchEnd: handleTouchEnd }
  return (
    <View style={[style, styles.control]} {...(touches as object)}>
      <View style={[styles.spinner, { height }]} accessibilityState={{ busy: refreshing }}>
        {height > 0 && <ActivityIndicator color={tintColor} style={{ opacity: height / RESTING_HEIGHT }} />}
      </View>
      {children}
    </View>
  )
}

/** Whether nothing between the finger and the page can still scroll up. */
function isAtTop(target: EventTarget) {
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
  }
  return true
}

const styles = StyleSheet.create({
  control: { flex: 1, overflow: 'hidden' },
  spinner: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
