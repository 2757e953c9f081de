import type { ComponentType, PropsWithChildren } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface PulseProps {
  /** The opacities between which it goes to and fro, a second each way. */
  from: number
  to: number
  isStill?: boolean
  style?: StyleProp<ViewStyle>
}

/** For what only decorates: screen readers pass it by. */
export type PulseComponent = ComponentType<PropsWithChildren<PulseProps>>
