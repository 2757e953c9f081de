/*
 * Holds a row in a plain `View`, without handing `index` on, and leaves the scroller to the list.
 */
import { View } from 'react-native'

import type { ListCellComponent, ListCellProps, RenderListScroller } from './types'

export type { ListCellProps }

const PlainCell = ({ index: _index, ...viewProps }: ListCellProps) => <View {...viewProps} />

export const ListCell = PlainCell satisfies ListCellComponent
export const renderListScroller: RenderListScroller = undefined
