import type { ComponentType, ReactElement, Ref } from 'react'
import type { ScrollViewProps, View, ViewProps } from 'react-native'

/** Holds one row of a long list, at the place that the list gives it. */
export type ListCellComponent = ComponentType<ViewProps & { ref?: Ref<View> }>

/** Draws what a long list scrolls in. Without it, the list draws its own. */
export type RenderListScroller = ((props: ScrollViewProps) => ReactElement) | undefined
