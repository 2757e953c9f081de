import { useCallback, useEffect, useRef, useState } from 'react'

import { location, type Position } from '@/platform/location'
import { useEffectEvent, useLatestCallback } from '@/platform/useEffectEvent'

import { useForegroundPermissions } from './useForegroundPermissions'

/** How exactly a position is wanted, as the device's position service counts it. */
export const Accuracy = { Kilometer: 2, HundredMeters: 3, TenMeters: 4, Best: 5, Navigation: 6 } as const

interface WatchSettings {
  accuracy: (typeof Accuracy)[keyof typeof Accuracy]
  /** How far somebody has to move, in metres, before the next position is told. */
  distanceInterval: number
  watcher: (position: Position & { precisionGranted: boolean }) => void
  onError: (error: unknown) => void
  /** The watch ends by itself after so many milliseconds. */
  timeout?: number
}

/** Tells where the phone is, from `watchPosition` until `stopWatching` or until the screen goes. */
export function useWatchPosition({ accuracy, distanceInterval, timeout, watcher, onError }: WatchSettings) {
  const { permission, requestPermission } = useForegroundPermissions()
  const [watching, setWatching] = useState<boolean | null>(null)
  const endWatch = useRef<() => void>(undefined)
  const watch = useRef(0)

  const tell = useLatestCallback((position: Position) =>
    watcher({ ...position, precisionGranted: permission?.precisionGranted ?? false }),
  )
  const fail = useLatestCallback(onError)

  const canWatchPosition = permission && permission.granted

  const end = useCallback(() => {
    watch.current += 1
    endWatch.current?.()
    endWatch.current = undefined
  }, [])
  useEffect(() => end, [end])

  const stopWatching = useCallback(() => {
    end()
    setWatching(false)
  }, [end])

  const watchPosition = useCallback(async () => {
    if (!canWatchPosition) return fail(new Error('permissions not granted'))
    end()
    const number = watch.current
    const isOver = () => watch.current !== number
    try {
      const endIt = await location.watch({ accuracy, distanceInterval }, position => {
        if (!isOver()) tell(position)
      })
      if (isOver()) return endIt() // stopped, or the screen has gone, before the device had begun
      endWatch.current = endIt
      setWatching(true)
    } catch (error) {
      if (isOver()) return
      setWatching(false)
      fail(error)
    }
  }, [canWatchPosition, accuracy, distanceInterval, end, tell, fail])

  const stopWhenDue = useEffectEvent(stopWatching)
  useEffect(() => {
    if (!watching || timeout === undefined) return
    const timer = setTimeout(() => stopWhenDue(), timeout)
    return () => clearTimeout(timer)
  }, [watching, timeout])

  return { canWatchPosition, permission, requestPermission, watchPosition, stopWatching, watching }
}
