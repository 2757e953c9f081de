import { createNativeStackNavigator } from 'expo-router/native-stack'
import { lazy, Suspense } from 'react'

import { ROUTES, type Screens } from '@/core/navigation'
import { Loader } from '@/orlim/atoms/Loader'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { Login } from './Login'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.passwordExpiredLoginScreen]: { username: string }
    /** `session` is the handle that came with the platform's question for the code. */
    [ROUTES.mfaLoginScreen]: { username: string; session: string }
  }
}

// The form is the first thing that anyone sees; what few people need must not hold it back.
const PasswordExpiredLoginScreen = lazy(() => import('./steps/PasswordExpiredLoginScreen'))
const MFALoginScreen = lazy(() => import('./steps/MFALoginScreen'))
const SAMLLoginScreen = lazy(() => import('./steps/SAMLLoginScreen'))

const Stack = createNativeStackNavigator<Screens>()

export function LoggedOutFlow() {
  return (
    <Stack.Navigator
      screenOptions={headerlessScreenOptions}
      screenLayout={({ children }) => <Suspense fallback={<Loader />}>{children}</Suspense>}
    >
      <Stack.Screen name={ROUTES.loginScreen} component={Login} />
      <Stack.Screen name={ROUTES.passwordExpiredLoginScreen} component={PasswordExpiredLoginScreen} />
      <Stack.Screen name={ROUTES.mfaLoginScreen} component={MFALoginScreen} />
      <Stack.Screen name={ROUTES.samlLoginScreen} component={SAMLLoginScreen} />
    </Stack.Navigator>
  )
}
