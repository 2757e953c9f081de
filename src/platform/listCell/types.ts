import type { ComponentType, ReactElement, Ref } from 'react'
import type { ScrollViewProps, View, ViewProps } from 'react-native'

export interface ListCellProps extends ViewProps {
  ref?: Ref<View>
  /** Which row it holds. A list takes the cells of rows that have left for new ones, so they don't lie in their order. */
  index: number
}

/** Holds one row of a long list, at the place that the list gives it. */
export type ListCellComponent = ComponentType<ListCellProps>

/** Draws what a long list scrolls in. Without it, the list draws its own. */
export type RenderListScroller = ((props: ScrollViewProps) => ReactElement) | undefined
