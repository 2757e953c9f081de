import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer, NavigationIndependentTree } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { memo, useEffect } from 'react'

import { lateComponent } from '@/core/hooks'
import { trackDatadogScreens } from '@/core/logging'
import { navigationRef, ROUTES, type Screens } from '@/core/navigation'
import { noticeStore } from '@/core/network'
import { hardwareBack } from '@/platform/hardwareBack'
import { useLoggedIn } from '@/session'

import { forgetLinksOfLastPerson, openWaitingLink, subscribeToLinks } from '../links/openLink'
import { navigatorStore } from '../root/navigatorStore'
import { AuthLoadingScreen } from './AuthLoadingScreen'
import { trackScreenHit } from './trackScreenHit'

const DemoStack = lateComponent(() => import('../demo/DemoStack'))

const Stack = createNativeStackNavigator<Screens>()

function handleReady() {
  trackDatadogScreens()
  openWaitingLink()
}

/** What no screen has taken goes to the navigation. A phone does that by itself, a browser would leave the app. */
function handleBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
  navigationRef.goBack()
  return true
}

/** All screens lie in a navigation of their own, which writes no addresses. */
const Navigation = memo(() => (
  <NavigationIndependentTree>
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }} // a browser would read out the names of the routes
      // Features open each other by a screen's name, wherever in the navigators it lies.
      navigationInChildEnabled
      onReady={handleReady}
      onStateChange={trackScreenHit}
    >
      <Stack.Navigator initialRouteName={ROUTES.authLoadingScreen} screenOptions={{ headerShown: false }}>
        <Stack.Screen name={ROUTES.authLoadingScreen} component={AuthLoadingScreen} />
        <Stack.Screen name={ROUTES.demo} component={DemoStack} />
      </Stack.Navigator>
    </NavigationContainer>
  </NavigationIndependentTree>
))

/** The one page of the app. */
export const Page = observer(function Page() {
  const { isLoggedIn } = useLoggedIn()
  useEffect(() => {
    if (!isLoggedIn) forgetLinksOfLastPerson()
  }, [isLoggedIn])
  useEffect(() => subscribeToLinks(), [])
  useEffect(() => hardwareBack.addListener(handleBack), [])

  // While the platform is gone, a start that has not ended is taken away, and begins anew afterwards: its questions would be
  // repeated after longer and longer pauses. Once the app has started, its screens stay.
  const { appReady, isSignedInReady } = navigatorStore()
  const isStarted = appReady && (isSignedInReady || !isLoggedIn)
  return (isStarted || !noticeStore().isPlatformGone) && <Navigation />
})
