import { View } from 'react-native'

import type { ListCellComponent } from './types'

export const ListCell = View satisfies ListCellComponent
