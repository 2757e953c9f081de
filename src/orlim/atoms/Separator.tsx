import { type StyleProp, View, type ViewStyle } from 'react-native'

import { colorScheme } from '@/orlim/foundations/classicTheme'

interface SeparatorProps {
  vertical?: boolean
  style?: StyleProp<ViewStyle>
}

/** One point thick whatever the style says. A vertical one is as high as its row. */
export const Separator = ({ vertical = false, style }: SeparatorProps) => (
  <View
    style={[
      { backgroundColor: colorScheme.background },
      vertical && { alignSelf: 'stretch' },
      style,
      vertical ? { width: 1 } : { height: 1 },
    ]}
  />
)
