import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useRef } from 'react'
import { Dimensions, type View } from 'react-native'

const CHECK_EVERY = 200
const VISIBLE_PART = 0.1

interface ViewTracking {
  onViewed: () => void
  enabled?: boolean
  /** How much of the window's lower edge something else covers. */
  verticalOffset?: number
}

/** Tells once, each time the screen is opened, when the view that gets the reference has scrolled into sight. */
export function useTrackViewViewed({ onViewed, enabled = true, verticalOffset = 0 }: ViewTracking) {
  const view = useRef<View>(null)
  const hasBeenViewed = useRef(false)

  useFocusEffect(useCallback(() => void (hasBeenViewed.current = false), []))

  const watch = useCallback(() => {
    if (!enabled || hasBeenViewed.current) return
    const timer = setInterval(() => {
      const window = Dimensions.get('window')
      view.current?.measureInWindow((x, y, width, height) => {
        const isViewed =
          y + verticalOffset + VISIBLE_PART * height < window.height &&
          x + VISIBLE_PART * width < window.width
        if (!isViewed || hasBeenViewed.current) return
        hasBeenViewed.current = true
        clearInterval(timer)
        onViewed()
      })
    }, CHECK_EVERY)
    return () => clearInterval(timer)
  }, [enabled, verticalOffset, onViewed])
  useFocusEffect(watch)

  return view
}
