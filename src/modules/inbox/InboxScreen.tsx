import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { notificationsDialogsStore } from '@/core/permissions'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { columnStyle, screenDimens } from '@/orlim/foundations/tokens'
import { Tabs } from '@/orlim/molecules/Tabs'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { InboxNotificationsTab } from './notifications/InboxNotificationsTab'
import { useInboxNotificationCount } from './records/useInboxNotificationCount'
import { refreshInboxRequests, useInboxRequests } from './records/useInboxRequests'
import { Requests } from './requests/Requests'

const REQUESTS = 0

/** What waits for the person, and what they were told. */
export default function InboxScreen() {
  const { t } = useTranslation()
  const [activeTab, setActiveTab] = useState(REQUESTS)
  const { totalInboxRequests, ...requests } = useInboxRequests()
  const unread = useInboxNotificationCount({ onlyUnread: true })
  const all = useInboxNotificationCount({ onlyUnread: false })
  useTrackTabScreenView(logEvents.inbox.opened)
  useEffect(() => void notificationsDialogsStore().setCurrentSection('inbox'), [])
  useOnReturn(refreshInboxRequests) // what was signed or answered meanwhile waits no longer

  return (
    <ScreenProvider title={t('common.inbox')}>
      <Screen withScroll={false}>
        <View style={styles.tabs}>
          <Tabs
            tabs={[
              t('screens.inbox.tabs.requests', { count: totalInboxRequests }),
              t('screens.inbox.tabs.notifications', { count: Math.max(unread.count, 0) }),
            ]}
            activeTab={activeTab}
            showSeparator={false}
            activeTabStyle={{ view: styles.activeTab, text: styles.activeText }}
            onPressTab={setActiveTab}
          />
        </View>
        {activeTab === REQUESTS ? (
          <Requests {...requests} />
        ) : (
          <InboxNotificationsTab
            loading={unread.loading || all.loading}
            unreadNotificationsCount={unread.count}
            totalNotificationsCount={all.count}
          />
        )}
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({
  tabs: {
    ...columnStyle,
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingBottom: dimensions.s16,
  },
  activeTab: { borderColor: colors.grey400, backgroundColor: colors.grey000 },
  activeText: { color: colors.grey1000 },
})
