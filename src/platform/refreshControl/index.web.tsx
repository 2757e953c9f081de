import { type PropsWithChildren, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native'

import { useEffectEvent } from '../useEffectEvent'

const FAR_ENOUGH = 72
const RESTING_HEIGHT = 56

/** A list that is pulled down at its top refreshes, as on the phone; the library's own control only draws the list. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  style,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const control = useRef<View>(null)
  const [pulled, setPulled] = useState(0)

  const handleRelease = useEffectEvent(() => {
    if (pulled >= FAR_ENOUGH) onRefresh?.()
    setPulled(0)
  })
  useEffect(() => {
    const element: unknown = control.current
    if (element instanceof HTMLElement && !refreshing) return followPull(element, setPulled, handleRelease)
  }, [refreshing])

  const height = refreshing ? RESTING_HEIGHT : pulled
  return (
    <View ref={control} style={[style, styles.control]}>
      <View style={[styles.spinner, { height }]}>
        {height > 0 && (
          <ActivityIndicator color={tintColor} style={{ opacity: Math.min(1, height / FAR_ENOUGH) }} />
        )}
      </View>
      {children}
    </View>
  )
}

/** Tells how far a finger has pulled down what stands at its top. Any other movement is left to the browser. */
function followPull(element: HTMLElement, onPull: (distance: number) => void, onRelease: () => void) {
  let start: number | undefined
  let isPulling = false

  const handleStart = ({ touches, target }: TouchEvent) => {
    start = isAtTop(target) ? touches[0]?.clientY : undefined
    isPulling = false
  }
  const handleMove = (event: TouchEvent) => {
    const distance = (event.touches[0]?.clientY ?? 0) - (start ?? Infinity)
    if (distance <= 0 || !event.cancelable) {
      start = undefined // the list scrolls now
      return onPull(0)
    }
    event.preventDefault() // or the browser takes the touch away to scroll, or loads the page anew
    if (!isPulling) element.dispatchEvent(new Event('scroll')) // which ends the press on the row under the finger
    isPulling = true
    onPull(Math.min(FAR_ENOUGH, distance / 2))
  }

  element.addEventListener('touchstart', handleStart, { passive: true })
  element.addEventListener('touchmove', handleMove, { passive: false })
  element.addEventListener('touchend', onRelease)
  element.addEventListener('touchcancel', onRelease)
  return () => {
    element.removeEventListener('touchstart', handleStart)
    element.removeEventListener('touchmove', handleMove)
    element.removeEventListener('touchend', onRelease)
    element.removeEventListener('touchcancel', onRelease)
  }
}

/** Whether nothing between the finger and the page can still scroll up. */
function isAtTop(target: EventTarget | null) {
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
  }
  return true
}

const styles = StyleSheet.create({
  control: { flex: 1, overflow: 'hidden' },
  spinner: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
