import { View } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'

/** Between two things that stand in one line. */
export const Dot = () => (
  <View style={{ width: 4, height: 4, borderRadius: 2, backgroundColor: colors.grey600 }} />
)
