/*
 * Draws the notification settings from what one hook returns, with a skeleton while it fetches.
 * The attendance sections hang on visibility alone, so they stay usable when loading has failed.
 * Below them comes either a retry prompt or the list of categories, never both, and no list at all
 * when there are no categories.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { getScreenWrapperStyle } from '@/orlim/foundations/tokens'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ClockInRemindersSection } from './ClockInRemindersSection'
import { ClockOutReminderSection } from './ClockOutReminderSection'
import { NotifierCategoriesList } from './NotifierCategoriesList'
import { useNotificationsSettingsData } from './useNotificationsSettingsData'

/**
 * The heights double as React keys, so no two may be equal.
 */
const NotificationsSkeleton = () => (
  <View aria-busy style={[getScreenWrapperStyle(), styles.sections]}>
    {[44, 88, 220].map(height => (
      <Skeleton key={height} shape="rect" height={height} />
    ))}
  </View>
)

export default observer(function Notifications() {
  const { t } = useTranslation()
  // The hook reads stores while rendering, which is why the screen is an observer: without that,
  // changed categories or schedules would not redraw it.
  const { isFetching, hasFailed, retry, scheduleDistribution, notificationsVisibility, notifierCategories } =
    useNotificationsSettingsData()
  // Logged once per mount. `void` keeps the effect from returning the log's result, which React
  // would take for a cleanup.
  useEffect(() => void log(logEvents.settings.notifications), [])

  return (
    <ScreenProvider title={t('screens.settings.notifications.title')}>
      <Screen loading={isFetching} skeleton={<NotificationsSkeleton />}>
        <View style={styles.sections}>
          {notificationsVisibility.attendance && (
            <>
              <ClockInRemindersSection />
              <ClockOutReminderSection scheduleDistribution={scheduleDistribution} />
            </>
          )}
          {hasFailed && <LoadFailure onRetry={retry} />}
          {!hasFailed && notifierCategories.length > 0 && (
            <NotifierCategoriesList
              title={t('screens.settings.notifications.others')}
              categories={notifierCategories}
            />
          )}
        </View>
      </Screen>
    </ScreenProvider>
  )
})

const styles = StyleSheet.create({ sections: { gap: dimensions.s32 } })
