/*
 * Watches an address of the platform and keeps the result in the shared network store, which
 * decides in turn what is drawn here. As an observer, the provider draws again when that value
 * changes.
 */
import * as SplashScreen from 'expo-splash-screen'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { env, joinUrl } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { networkErrorStore } from '@/core/network'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { reachability } from '@/platform/reachability'

/** Takes the app away while the platform can't be reached. When it can again, the app is built anew. */
export const NetworkErrorProvider = observer(function NetworkErrorProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    const { apiEndpoint } = env()
    // Without an endpoint there is nothing to watch, so this component leaves the store as it is.
    if (!apiEndpoint) return
    return reachability.watch(joinUrl(apiEndpoint, 'livez'), isReachable =>
      networkErrorStore().setConnected(isReachable),
    )
  }, [])

  // Only a definite `false` takes the app away. While the value is still null the children are
  // drawn, so the start does not wait for the first result.
  return networkErrorStore().connected === false ? <NoConnectionScreen /> : children
})

function NoConnectionScreen() {
  const { t } = useTranslation()
  // `void` makes the effect return nothing, as React would take a returned value for its cleanup.
  // A splash screen that can't be hidden is ignored.
  useEffect(() => void SplashScreen.hideAsync().catch(() => {}), []) // the app's own splash is gone with the app
  return (
    <View style={styles.screen}>
      <TokenIcon name="settings" size="s40" color="radical1000" />
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {t('screens.network_error.there_is_no_connection')}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {t('screens.network_error.we_cant_establish_the_connection')}
      </TextComponent>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s16,
    padding: dimensions.s24,
    backgroundColor: colors.white,
  },
})
