import { useEffect, useState } from 'react'
import { Animated } from 'react-native'

/** Moves the strip to its new height while the month fades in over the week, or out again. */
export function useUnfolding(isExpanded: boolean, height: number) {
  const [isMonthBuilt, setIsMonthBuilt] = useState(isExpanded)
  if (isExpanded && !isMonthBuilt) setIsMonthBuilt(true)

  const [animated] = useState(() => ({
    height: new Animated.Value(height),
    opacity: new Animated.Value(isExpanded ? 1 : 0),
  }))
  useEffect(() => {
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 200, useNativeDriver: false })
    const movement = Animated.parallel([
      move(animated.height, height),
      move(animated.opacity, isExpanded ? 1 : 0),
    ])
    movement.start(({ finished }) => finished && setIsMonthBuilt(isExpanded))
    return () => movement.stop()
  }, [animated, height, isExpanded])

  return { ...animated, isMonthBuilt }
}
