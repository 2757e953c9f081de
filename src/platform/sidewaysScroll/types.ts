import type { ComponentType, PropsWithChildren, Ref } from 'react'
import type { ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native'

export interface SidewaysScrollProps extends Omit<ScrollViewProps, 'horizontal' | 'onScroll' | 'style'> {
  ref?: Ref<ScrollView>
  /** How much wider the content is than what shows of it. */
  range: number
  onScrolled: (x: number) => void
}

export interface SidewaysScroll {
  /** Scrolls sideways all that it holds but the standing columns. */
  Scroller: ComponentType<SidewaysScrollProps>
  /** Stays where it is seen. Neither may lag behind the other, so the app's own code has no part in it. */
  StandingColumn: ComponentType<PropsWithChildren<{ style?: StyleProp<ViewStyle> }>>
}
