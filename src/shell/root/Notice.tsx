import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ActivityIndicator, Modal, StyleSheet, View } from 'react-native'

import { env, joinUrl } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { networkErrorStore, noticeStore } from '@/core/network'
import { colors } from '@/orlim/foundations/classicTheme'
import { useDialogName } from '@/orlim/molecules/useDialogName'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { holdAlerts } from '@/platform/alert'
import { hardwareBack } from '@/platform/hardwareBack'
import { reachability } from '@/platform/reachability'
import { readingFocus } from '@/platform/readingFocus'

import { DemoBanner } from '../demo/DemoBanner'
import { checkHealthApi, useHealthCheckStatus } from '../start/useHealthCheckStatus'
import { FullLoadingOverlay } from './FullLoadingOverlay'
import { MaintenanceScreen } from './MaintenanceScreen'
import { NoticeScreen } from './NoticeScreen'

/** Finds out whether there is a platform that answers. */
function usePlatformWatch() {
  useHealthCheckStatus(checkHealthApi)
  useEffect(() => {
    const { apiEndpoint } = env()
    if (!apiEndpoint) return
    return reachability.watch(joinUrl(apiEndpoint, 'livez'), (isReachable, status) =>
      runInAction(() => {
        // Both at once: between two notices, nobody should begin to do something.
        if (isReachable && networkErrorStore().connected === false) noticeStore().setDown(status === 503)
        networkErrorStore().setConnected(isReachable)
      }),
    )
  }, [])
}

/**
 * Lies over the app while the platform is gone, and says why. Nothing below goes away, so that people find everything as
 * they left it.
 */
export const NoticeProvider = observer(function NoticeProvider({ children }: PropsWithChildren) {
  usePlatformWatch()
  const { notice } = noticeStore()
  const isCovered = notice !== undefined

  const goBack = useRef<() => void>(undefined)
  useLayoutEffect(() => {
    if (isCovered) goBack.current = readingFocus.rememberWindow()
  }, [isCovered])
  useEffect(() => {
    if (!isCovered) goBack.current?.()
  }, [isCovered])

  return (
    <>
      <View {...readingFocus.getWindowProps(isCovered)} style={styles.filling}>
        {children}
      </View>
      {isCovered && (
        <NoticeLayer>{notice === 'lostLine' ? <NoConnectionScreen /> : <MaintenanceScreen />}</NoticeLayer>
      )}
    </>
  )
})

function NoticeLayer({ children }: PropsWithChildren) {
  const content = useRef<View>(null)
  const [begunBefore] = useState(() => loadingStore().begun)
  useDialogName(content)
  useEffect(() => holdAlerts(), [])
  useEffect(() => hardwareBack.addListener(() => 'leave'), [])
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={hardwareBack.isKeptByModals ? hardwareBack.leaveApp : undefined}
    >
      <View ref={content} style={styles.filling}>
        {/* A demo's platform may be gone for good: this is the way back to one's own. */}
        <DemoBanner />
        {children}
        <FullLoadingOverlay begunBefore={begunBefore} />
      </View>
    </Modal>
  )
}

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

const styles = StyleSheet.create({ filling: { flex: 1 } })
