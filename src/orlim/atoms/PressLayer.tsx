import { observer } from 'mobx-react-lite'
import { View, type ViewProps } from 'react-native'

import { secondTapStore } from '@/orlim/stores/secondTapStore'

/** A finger hardly moves between two taps. */
const REACH = 40

const Shield = observer(function Shield() {
  const place = secondTapStore().shielded
  if (!place) return null
  const [left, top] = [place.x - REACH, place.y - REACH]
  return (
    <View
      testID="second-tap-shield"
      aria-hidden
      style={{ position: 'absolute', left, top, width: 2 * REACH, height: 2 * REACH }}
    />
  )
})

/** All that lies in one layer over the window: the app, a sheet, a dialog. No layer hears of a press on another. */
export const PressLayer = ({ children, ...viewProps }: ViewProps) => (
  <View {...viewProps} onStartShouldSetResponderCapture={secondTapStore().notePress}>
    {children}
    <Shield />
  </View>
)
