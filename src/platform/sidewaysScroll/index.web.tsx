import { createContext, useContext, useMemo, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'

import type { SidewaysScroll } from './types'

const TIMELINE = '--sideways'
const MovementContext = createContext<object>({})

/** Firefox can't, nor can Safari before 26: there the columns follow what the scroller tells, a little late. */
const canRunAlong = CSS.supports('animation-timeline', TIMELINE)

/** React Native's types know nothing of these, but a style sheet hands them on. */
const sheetOf = (styles: object): object => StyleSheet.create({ styles }).styles
const scroller = sheetOf({ scrollTimelineName: TIMELINE, scrollTimelineAxis: 'x' })

/** Runs as far as the content has been scrolled, in place of time. A busy page would move the columns too late. */
const runAlong = (range: number) =>
  sheetOf({
    animationKeyframes: {
      from: { transform: 'translateX(0px)' },
      to: { transform: `translateX(${range}px)` },
    },
    animationDuration: '1s',
    animationFillMode: 'both',
    animationTimingFunction: 'linear',
    animationTimeline: TIMELINE,
  })

export const { Scroller, StandingColumn } = {
  Scroller({ range, onScrolled, ...scrollProps }) {
    const [scrolled, setScrolled] = useState(0)
    const movement = useMemo(
      () => (canRunAlong ? runAlong(range) : { transform: [{ translateX: scrolled }] }),
      [range, scrolled],
    )
    const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { x } = nativeEvent.contentOffset
      if (!canRunAlong) setScrolled(x)
      onScrolled(x)
    }
    return (
      <MovementContext value={movement}>
        <ScrollView
          {...scrollProps}
          horizontal
          scrollEventThrottle={1} // any pause could swallow the last event
          onScroll={handleScroll}
          style={scroller}
        />
      </MovementContext>
    )
  },

  StandingColumn: ({ style, children }) => (
    <View style={[style, useContext(MovementContext)]}>{children}</View>
  ),
} satisfies SidewaysScroll
