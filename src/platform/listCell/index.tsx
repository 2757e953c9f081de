import { View } from 'react-native'

import type { ListCellComponent, RenderListScroller } from './types'

export const ListCell = View satisfies ListCellComponent
export const renderListScroller: RenderListScroller = undefined
