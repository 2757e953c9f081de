/*
 * Puts overtime requests and timesheet changes on one screen under two tabs. The data of both is
 * held by hooks that run whichever tab is open, and the active tab then decides which list, which
 * failure and which retry is shown. The employee comes from the hook for the edits and is passed
 * on to the one for overtime.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Tabs } from '@/orlim/molecules/Tabs'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useOvertimeRequestsData } from '../../records/timesheet'
import { EditRequestListContent } from './EditRequestListContent'
import { OvertimeRequestListContent } from './OvertimeRequestListContent'
import { useOwnEditRequests } from './useOwnEditRequests'

/**
 * The place of the tab in the array given to Tabs; if the order there changes, this has to change
 * too.
 */
const OVERTIME_TAB = 0

/** All that somebody has asked their manager for about their time. */
export default function RequestsList() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const [activeTab, setActiveTab] = useState(OVERTIME_TAB)
  const edits = useOwnEditRequests()
  const { employeeId } = edits
  // Runs even when there is no employee yet, since the check can only come after the hooks.
  const overtime = useOvertimeRequestsData({ employeeId })
  if (!employeeId) return null

  const showsOvertime = activeTab === OVERTIME_TAB
  // Only the failure of the open tab counts: if the edits can't be read, the overtime is still
  // shown, and the retry asks again just for what failed.
  const renderRequests = () => {
    if (showsOvertime ? overtime.isUnreadable : edits.isUnreadable) {
      return <LoadFailure onRetry={showsOvertime ? overtime.onRefresh : edits.refresh} />
    }
    return showsOvertime ? (
      <OvertimeRequestListContent requests={overtime.overtimeRequests} />
    ) : (
      <EditRequestListContent requests={edits.requests} />
    )
  }
  // The button adds overtime, so it is shown only with that tab.
  return (
    <ScreenProvider
      title={t('screens.clock_in.requests.title')}
      showCTA={showsOvertime}
      ctaTitle={t('screens.clock_in.overtime_request.add_cta_title')}
      onPressCTA={() => navigation.navigate(ROUTES.clockInOvertimeRequestAddRequest, { employeeId })}
    >
      <Screen>
        <View style={styles.content}>
          <Tabs
            tabs={[t('screens.clock_in.requests.tabs.overtime'), t('screens.clock_in.requests.tabs.edits')]}
            activeTab={activeTab}
            showSeparator={false}
            activeTabStyle={{ view: styles.activeTab, text: styles.activeText }}
            onPressTab={setActiveTab}
          />
          {renderRequests()}
        </View>
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({
  content: { gap: dimensions.s16 },
  activeTab: { borderColor: colors.grey400, backgroundColor: colors.grey000 },
  activeText: { color: colors.grey1000 },
})
