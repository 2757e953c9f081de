import { observer } from 'mobx-react-lite'
import { StyleSheet, View, type ViewProps } from 'react-native'

import { EVERYWHERE, secondTapStore } from '@/orlim/stores/secondTapStore'

/** A finger hardly moves between two taps. */
const REACH = 40

const Shield = observer(function Shield() {
  const place = secondTapStore().shielded
  if (!place) return null
  const area =
    place === EVERYWHERE
      ? StyleSheet.absoluteFill
      : ({
          position: 'absolute',
          left: place.x - REACH,
          top: place.y - REACH,
          width: 2 * REACH,
          height: 2 * REACH,
        } as const)
  return <View testID="second-tap-shield" aria-hidden style={area} />
})

/** All that lies in one layer over the window: the app, a sheet, a dialog. No layer hears of a press on another. */
export const PressLayer = ({ children, ...viewProps }: ViewProps) => (
  <View {...viewProps} onStartShouldSetResponderCapture={secondTapStore().notePress}>
    {children}
    <Shield />
  </View>
)
