/*
 * Fills the room between the safe areas with the page that the screen's parameters name. Reaching
 * the closing path and giving up on a page that can't be shown both leave the screen.
 */
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { useShieldAround } from '@/orlim/stores/secondTapStore'

import { WebAppView } from './WebAppView'

export default function WebApp() {
  const { top, bottom } = useSafeAreaInsets()
  const { path, closePath } = useScreenParams(ROUTES.webApp)
  const leave = useLeaveScreen()
  useShieldAround()
  return (
    <View style={{ flex: 1, marginTop: top, marginBottom: bottom }}>
      <WebAppView
        title="Quorvelle"
        path={path}
        closePath={closePath}
        onClosePathReached={leave}
        onLeave={leave}
      />
    </View>
  )
}
