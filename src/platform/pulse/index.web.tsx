import { View } from 'react-native'

import type { PulseComponent } from './types'

/** A style sheet's animation: no script runs for it, and a page draws none of it while it can't be seen. */
const breathe = (from: number, to: number): object => ({
  animationKeyframes: { from: { opacity: from }, to: { opacity: to } },
  animationDuration: '1s',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
})

export const Pulse = function Pulse({ from, to, isStill = false, style, children }) {
  return (
    <View aria-hidden style={[style, { opacity: from }, !isStill && breathe(from, to)]}>
      {children}
    </View>
  )
} satisfies PulseComponent
