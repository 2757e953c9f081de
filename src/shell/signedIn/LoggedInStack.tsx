/*
 * Draws the stack of signed-in screens, which begins with the tabs, and puts the bottom navigator,
 * the overlays and the sheets beside it. While isLoading is true, a Loader stands in place of all
 * that. Once it turns false, the screens mount and animatedSplashStore learns that what lies
 * behind the splash is ready.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { observer } from 'mobx-react-lite'
import { memo, Suspense, useEffect } from 'react'

import { lateComponent } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { NotificationsWrapper } from '@/session/push'
import { CalendarNavigator } from '@/modules/calendar'
import { PostShowWithCommunitiesProvider } from '@/modules/communities'
import { EsignatureSignDocument } from '@/modules/documents'
import { Inbox } from '@/modules/inbox'
import { EmployeeShow } from '@/modules/people'
import { TrainingDetail } from '@/modules/trainings'
import { WebApp } from '@/modules/web_app'
import { Loader } from '@/orlim/atoms/Loader'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { E2ESessionHelper } from '../links/E2ESessionHelper'
import { Overlays } from '../overlays/Overlays'
import { animatedSplashStore } from '../root/animatedSplashStore'
import type { PreviewFile } from '../overlays/preview/useLocalFile'
import { BottomNavigator } from '../tabs/BottomNavigator'
import { CustomBottomNavigator } from '../tabs/CustomBottomNavigator'
import { MoreBottomSheet } from '../tabs/MoreBottomSheet'
import { useCutChange } from './useCutChange'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.previewModal]: PreviewFile & {
      /** With it, the file can be removed here. */
      onDelete?: () => Promise<unknown>
      onClose?: () => void
    }
  }
}

const PreviewModal = lateComponent(() => import('../overlays/preview/PreviewModal'))

/**
 * A transparent modal leaves the screen below in sight, so the preview fades in over it. Without
 * the gesture, a swipe doesn't dismiss it.
 */
const overThePreviousScreen = {
  presentation: 'transparentModal',
  animation: 'fade',
  gestureEnabled: false,
} as const

/**
 * Typed with Screens, so a name or a component's parameters that don't fit the shared map fail the
 * type check.
 */
const Stack = createNativeStackNavigator<Screens>()

/**
 * It takes no props, so memo keeps the navigator from being rendered again whenever LoggedInStack
 * is. Suspense wraps each screen by itself: one that is still loading shows a Loader in its own
 * place and leaves the others alone.
 */
const SignedInScreens = memo(() => (
  <Stack.Navigator
    initialRouteName={ROUTES.bottomNavigatorScreen}
    screenOptions={headerlessScreenOptions}
    screenLayout={({ children }) => <Suspense fallback={<Loader />}>{children}</Suspense>}
  >
    <Stack.Screen name={ROUTES.bottomNavigatorScreen} component={BottomNavigator} />
    <Stack.Screen name={ROUTES.inbox} component={Inbox} />
    <Stack.Screen name={ROUTES.previewModal} component={PreviewModal} options={overThePreviousScreen} />
    <Stack.Screen name={ROUTES.postShow} component={PostShowWithCommunitiesProvider} />
    <Stack.Screen name={ROUTES.employeeShow} component={EmployeeShow} />
    <Stack.Screen name={ROUTES.calendarScreen} component={CalendarNavigator} />
    <Stack.Screen name={ROUTES.trainingDetail} component={TrainingDetail} />
    <Stack.Screen name={ROUTES.esignatureSignDocument} component={EsignatureSignDocument} />
    <Stack.Screen name={ROUTES.webApp} component={WebApp} />
  </Stack.Navigator>
))

/** The tabs, the screens that lie over them, and what lies over everything. */
export const LoggedInStack = observer(function LoggedInStack({ isLoading }: { isLoading: boolean }) {
  // setReady has no way back, so a later return to loading leaves the splash store ready. As an
  // effect, it runs after the render that replaced the Loader has been committed.
  useEffect(() => {
    if (!isLoading) animatedSplashStore().setReady()
  }, [isLoading])
  useCutChange(!isLoading)

  // Turning isLoading back to true unmounts every screen, and what they kept in component state is
  // lost. The hooks above have to stay above this return.
  if (isLoading) return <Loader />
  return (
    <>
      <NotificationsWrapper>
        <SignedInScreens />
        <CustomBottomNavigator />
      </NotificationsWrapper>
      <Overlays />
      <MoreBottomSheet />
      <E2ESessionHelper />
    </>
  )
})
