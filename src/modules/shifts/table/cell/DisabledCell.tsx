import { View } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'

/** A day on which somebody's work isn't planned by shifts. */
export const DisabledCell = () => <View style={{ flex: 1, backgroundColor: colors.grey200 }} />
