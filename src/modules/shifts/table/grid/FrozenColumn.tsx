import { createContext, type PropsWithChildren, useContext } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'

import { zIndexes } from '@/orlim/foundations/classicTheme'

/** How far the table has been scrolled sideways. */
export const ScrolledContext = createContext(new Animated.Value(0))

interface FrozenColumnProps {
  width: number
  style?: StyleProp<ViewStyle>
}

/** The first cell of a row. It goes along with what is seen, so that it seems to stand still while the days move. */
export const FrozenColumn = ({ width, style, children }: PropsWithChildren<FrozenColumnProps>) => (
  <Animated.View
    style={[
      { width, zIndex: zIndexes.z_50, transform: [{ translateX: useContext(ScrolledContext) }] },
      style,
    ]}
  >
    {children}
  </Animated.View>
)
