/*
 * Holds columns still in a sideways scroller by moving them against the scrolling. The scroller
 * owns one animated value, its scroll events write the offset into it, and the columns take it
 * from the context.
 */
import { createContext, useContext, useEffect, useState } from 'react'
import { Animated } from 'react-native'

import { useEffectEvent } from '../useEffectEvent'
import type { SidewaysScroll } from './types'

const ScrolledContext = createContext(new Animated.Value(0))

/** The columns go along with the scrolled content, which the system sees to. */
export const { Scroller, StandingColumn } = {
  // `range` is taken out here so that it doesn't reach the scroll view.
  Scroller({ range: _range, onScrolled, ...scrollProps }) {
    const [x] = useState(() => new Animated.Value(0))
    const [handleScroll] = useState(() =>
      Animated.event([{ nativeEvent: { contentOffset: { x } } }], { useNativeDriver: true }),
    )
    const tell = useEffectEvent(onScrolled)
    // The native driver moves the value outside JavaScript; this listener brings each change back
    // for `onScrolled`.
    useEffect(() => {
      const listener = x.addListener(({ value }) => tell(value))
      return () => x.removeListener(listener)
    }, [x])
    return (
      <ScrolledContext value={x}>
        <Animated.ScrollView {...scrollProps} horizontal scrollEventThrottle={1} onScroll={handleScroll} />
      </ScrolledContext>
    )
  },

  StandingColumn({ style, children }) {
    const translateX = useContext(ScrolledContext)
    // With the content scrolled 120 to the left, the column moves 120 to the right.
    return <Animated.View style={[style, { transform: [{ translateX }] }]}>{children}</Animated.View>
  },
} satisfies SidewaysScroll
