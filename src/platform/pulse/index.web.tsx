import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import type { PulseComponent } from './types'

/** A style sheet's animation: no script runs for it, and a page draws none of it while it can't be seen. */
function createBreath(from: number, to: number): object {
  const breath: object = {
    animationKeyframes: { from: { opacity: from }, to: { opacity: to } },
    animationDuration: '1s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  }
  return StyleSheet.create({ breath }).breath // keyframes are left out of styles that don't come from a sheet
}

export const Pulse = function Pulse({ from, to, isStill = false, style, children }) {
  const breath = useMemo(() => createBreath(from, to), [from, to])
  return (
    <View aria-hidden style={[style, { opacity: from }, !isStill && breath]}>
      {children}
    </View>
  )
} satisfies PulseComponent
