/*
 * Puts two lists behind a pair of tabs, each labelled with its count. The counts are read here and
 * not in the lists, because only the active list is mounted while both labels need their number.
 * The total of the requests goes to its label and the rest of that hook's result to the list. Both
 * the requests and the unread count are asked for again when somebody returns to the screen.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useOnReturn } from '@/core/hooks'
import { t, useTranslation } from '@/core/i18n'
import { notificationsDialogsStore } from '@/core/permissions'
import { refreshInboxRequests } from '@/data/stores/notifications'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { columnStyle, screenDimens } from '@/orlim/foundations/tokens'
import { SegmentedControl } from '@/orlim/molecules/SegmentedControl'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { InboxNotificationsTab } from './notifications/InboxNotificationsTab'
import { refreshUnreadCount, useInboxNotificationCount } from './records/useInboxNotificationCount'
import { useInboxRequests } from './records/useInboxRequests'
import { Requests } from './requests/Requests'

type Tab = 'requests' | 'notifications'

/** "Requests (7)", and "Requests" until the number is known. */
const titleOf = (tab: Tab, count: number | undefined) =>
  count === undefined ? t(`screens.inbox.tabs.uncounted.${tab}`) : t(`screens.inbox.tabs.${tab}`, { count })

/** What waits for the person, and what they were told. */
export default function InboxScreen() {
  useTranslation() // the labels follow the language
  const [activeTab, setActiveTab] = useState<Tab>('requests')
  const { totalInboxRequests, ...requests } = useInboxRequests()
  // The label needs the unread count alone. The notifications list gets both, and is told that it
  // is loading until neither of them is.
  const unread = useInboxNotificationCount({ onlyUnread: true })
  const all = useInboxNotificationCount({ onlyUnread: false })
  useTrackTabScreenView(logEvents.inbox.opened)
  // `void` keeps the effect from returning a value, which React would take for a cleanup function.
  useEffect(() => void notificationsDialogsStore().setCurrentSection('inbox'), [])
  useEffect(() => void refreshUnreadCount(), []) // the last round may have been minutes ago
  // What was signed or answered meanwhile waits no longer.
  useOnReturn(() => Promise.all([refreshInboxRequests(), refreshUnreadCount()]))

  // A mark changes the cached unread count by one without loading it anew, so the label has a
  // floor: a count of -1 shows as 0. An unknown count is passed as undefined, which gives the
  // label without a number. The list below gets the count as it is, without that floor.
  return (
    <ScreenProvider title={t('common.inbox')}>
      <Screen withScroll={false}>
        <View style={styles.tabs}>
          <SegmentedControl
            tabs={[
              {
                identifier: 'requests',
                title: titleOf('requests', totalInboxRequests),
              },
              {
                identifier: 'notifications',
                title: titleOf('notifications', unread.isKnown ? Math.max(unread.count, 0) : undefined),
              },
            ]}
            activeTab={activeTab}
            onPressTab={setActiveTab}
          />
        </View>
        {activeTab === 'requests' ? (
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
})
