import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'
import { Dimensions, type View } from 'react-native'

import { useEffectEvent } from '@/platform/useEffectEvent'

const CHECK_EVERY = 200
const VISIBLE_PART = 0.1
const window = Dimensions.get('window')

interface ViewTracking {
  onViewed: () => void
  enabled?: boolean
  /** How much of the window's lower edge something else covers. */
  verticalOffset?: number
}

/** Tells once, each time the screen is opened, when the view that gets the reference has scrolled into sight. */
export function useTrackViewViewed({ onViewed, enabled = true, verticalOffset = 0 }: ViewTracking) {
  const view = useRef<View>(null)
  const isFocused = useIsFocused()
  const hasBeenViewed = useRef(false)
  const handleViewed = useEffectEvent(onViewed)

  useEffect(() => {
    hasBeenViewed.current = false
  }, [isFocused])

  useEffect(() => {
    if (!isFocused || !enabled || hasBeenViewed.current) return
    const timer = setInterval(() => {
      view.current?.measureInWindow((x, y, width, height) => {
        const isViewed =
          y + verticalOffset + VISIBLE_PART * height < window.height &&
          x + VISIBLE_PART * width < window.width
        if (!isViewed || hasBeenViewed.current) return
        hasBeenViewed.current = true
        clearInterval(timer)
        handleViewed()
      })
    }, CHECK_EVERY)
    return () => clearInterval(timer)
  }, [isFocused, enabled, verticalOffset])

  return view
}
