import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect } from 'react'

import { settingsStore } from '@/data/stores/settings'
import { notifications } from '@/platform/notifications'

/** Android hands notifications to an open app only while somebody there listens. */
export const NotificationsWrapper = observer(function NotificationsWrapper({ children }: PropsWithChildren) {
  const hasNotifications = settingsStore().current?.hasNotifications ?? false
  useEffect(() => (hasNotifications ? notifications.onReceived(() => {}) : undefined), [hasNotifications])
  return children
})
