/*
 * Runs the signed-in half of the app around one flag, isStarted, which useSignedInStart gives. The
 * tab configuration, usage checks, inbox poll and reminder renewal all receive it, and
 * navigatorStore gets a copy that opens the pages with an address. Until the tab store has loaded,
 * only a Loader is drawn; then the providers mount, and LoggedInStack waits on for the start if
 * need be.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { bottomNavigatorStore, CutomTabsProvider, TabBarProvider } from '@/core/navigation'
import { onNoticeEnd } from '@/core/network'
import { saveCurrentCompany, saveExtensionEnv } from '@/core/storage'
import { renewNotificationsFromStoredReminders } from '@/session/reminders'
import { useCurrentCompanyId } from '@/data/context'
import { HomeNavigator } from '@/modules/home'
import { useInboxNotificationCountPoll } from '@/modules/inbox'
import { EmployeesFilterProvider } from '@/modules/people'
import { Breaks, ClockInBreakConfigurationsProvider } from '@/modules/time_tracking'
import { Loader } from '@/orlim/atoms/Loader'

import { UpdateSuggestion } from '../overlays/UpdateSuggestion'
import { navigatorStore } from '../root/navigatorStore'
import { LoggedInStack } from './LoggedInStack'
import { renewSignedIn } from './startSignedIn'
import { useSignedInStart } from './useSignedInStart'
import { useTabConfiguration } from './useTabConfiguration'
import { useUsageChecks } from './useUsageChecks'

/** The signed-in half of the app: it loads who is there and what they may do, then shows their tabs. */
const LoggedInFlow = observer(function LoggedInFlow() {
  const isStarted = useSignedInStart()
  useTabConfiguration(isStarted)
  useUsageChecks(isStarted)
  useInboxNotificationCountPoll({ skip: !isStarted })
  useReturnToApp(renewNotificationsFromStoredReminders, isStarted)
  // The cleanup also runs on unmount, so the flag can't stay true after a sign-out and open pages
  // for the next person before their start has ended.
  useEffect(() => {
    navigatorStore().setSignedInReady(isStarted)
    return () => navigatorStore().setSignedInReady(false)
  }, [isStarted])
  // Nothing listens before the start has ended, so a notice that goes away meanwhile sets off no
  // renewal beside it.
  useEffect(() => (isStarted ? onNoticeEnd(() => void renewSignedIn()) : undefined), [isStarted])
  useEffect(() => void HomeNavigator.preload(), []) // the first screen, while the platform still says who is there

  const companyId = useCurrentCompanyId()
  useEffect(() => {
    // A change of company runs this again, so what is saved follows the current one.
    if (!isStarted || !companyId) return
    void saveCurrentCompany(companyId)
    void saveExtensionEnv()
  }, [isStarted, companyId])

  const { state, isLoading } = bottomNavigatorStore()
  // Stands below all hooks: they have to run on every render, and the start goes on behind this
  // loader.
  if (state !== 'loaded') return <Loader />
  return (
    <ClockInBreakConfigurationsProvider skipQueries={!isStarted}>
      <CutomTabsProvider>
        <TabBarProvider>
          <EmployeesFilterProvider>
            <LoggedInStack isLoading={isLoading || !isStarted} />
          </EmployeesFilterProvider>
          <Breaks />
          <UpdateSuggestion />
        </TabBarProvider>
      </CutomTabsProvider>
    </ClockInBreakConfigurationsProvider>
  )
})

export default LoggedInFlow
