import { createContext, useContext, useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import type { SidewaysScroll } from './types'

const TIMELINE = '--sideways'
const RangeContext = createContext(0)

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
    return (
      <RangeContext value={range}>
        <ScrollView
          {...scrollProps}
          horizontal
          scrollEventThrottle={1} // any pause could swallow the last event
          onScroll={({ nativeEvent }) => onScrolled(nativeEvent.contentOffset.x)}
          style={scroller}
        />
      </RangeContext>
    )
  },

  StandingColumn({ style, children }) {
    const range = useContext(RangeContext)
    const movement = useMemo(() => runAlong(range), [range])
    return <View style={[style, movement]}>{children}</View>
  },
} satisfies SidewaysScroll
