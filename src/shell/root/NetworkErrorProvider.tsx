import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { env, joinUrl } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { networkErrorStore } from '@/core/network'
import { colors } from '@/orlim/foundations/classicTheme'
import { reachability } from '@/platform/reachability'

import { DemoBanner } from '../demo/DemoBanner'
import { longWaits } from '../start/askPlatform'
import { NoticeScreen } from './NoticeScreen'

/**
 * Takes the app away while the platform can't be reached. When it can again, the app is built anew. A start that gets no
 * answer goes on behind the same words.
 */
export const NetworkErrorProvider = observer(function NetworkErrorProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    const { apiEndpoint } = env()
    if (!apiEndpoint) return
    return reachability.watch(joinUrl(apiEndpoint, 'livez'), isReachable =>
      networkErrorStore().setConnected(isReachable),
    )
  }, [])

  const isGone = networkErrorStore().connected === false
  return (
    <>
      {!isGone && children}
      {(isGone || longWaits.size > 0) && (
        <View style={StyleSheet.absoluteFill}>
          {/* A demo's platform may be gone for good: this is the way back to one's own. */}
          <DemoBanner />
          <NoConnectionScreen />
        </View>
      )}
    </>
  )
})

function NoConnectionScreen() {
  const { t } = useTranslation()
  return (
    <NoticeScreen
      title={t('screens.network_error.there_is_no_connection')}
      paragraphs={[t('screens.network_error.we_cant_establish_the_connection')]}
    >
      {/* The platform is asked again all the time, and the app comes back by itself. */}
      <ActivityIndicator
        accessibilityRole="progressbar"
        accessibilityLabel={t('common.loading')}
        color={colors.grey600}
      />
    </NoticeScreen>
  )
}
