import type { ComponentType, Ref } from 'react'
import type { View, ViewProps } from 'react-native'

/** Holds one row of a long list, at the place that the list gives it. */
export type ListCellComponent = ComponentType<ViewProps & { ref?: Ref<View> }>
