import { useEffect, useLayoutEffect, useState } from 'react'
import { View } from 'react-native'

export interface Place {
  x: number
  y: number
}

const LASTS_FOR = 700
/** A finger hardly moves between two taps. */
const REACH = 40

interface SecondTapShieldProps {
  isCovered: boolean
  /** Where a sheet was pressed last, if one was. */
  getPressed: () => Place | undefined
}

/**
 * A button often closes its sheet, and something else comes to light under the finger. Whoever taps twice doesn't mean
 * that: the place takes no press for a moment, while everything around it does.
 */
export function SecondTapShield({ isCovered, getPressed }: SecondTapShieldProps) {
  const [place, setPlace] = useState<Place>()

  useLayoutEffect(() => (isCovered ? () => setPlace(getPressed()) : undefined), [isCovered, getPressed])

  useEffect(() => {
    if (!place) return
    const timer = setTimeout(() => setPlace(undefined), LASTS_FOR)
    return () => clearTimeout(timer)
  }, [place])

  if (!place) return null
  const [left, top] = [place.x - REACH, place.y - REACH]
  return <View style={{ position: 'absolute', left, top, width: 2 * REACH, height: 2 * REACH }} />
}
