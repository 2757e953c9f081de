import { useEffect, useLayoutEffect, useState } from 'react'
import { View } from 'react-native'

import { useHasComeUp } from './useHasComeUp'

export interface Place {
  x: number
  y: number
}

const LASTS_FOR = 700
/** A finger hardly moves between two taps. */
const REACH = 40

function Shield({ x, y }: Place) {
  const [left, top] = [x - REACH, y - REACH]
  return <View style={{ position: 'absolute', left, top, width: 2 * REACH, height: 2 * REACH }} />
}

/** The second tap on what opens a sheet, such as the tab "More", would press what has come up there. */
export function OpeningShield({ place }: { place?: Place }) {
  const hasComeUp = useHasComeUp()
  return place && !hasComeUp && <Shield {...place} />
}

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

  return place && <Shield {...place} />
}
