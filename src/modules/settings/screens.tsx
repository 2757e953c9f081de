import { createNativeStackNavigator } from 'expo-router/native-stack'

import { lateComponent, useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { BiometricAuth } from '@/modules/auth'
import { Personal, Profile } from '@/modules/people'
import { Admin, FeatureFlags, ProductTools, Version } from '@/modules/staff_tools'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.clockInWeedaysPicker]: { reminderId: string }
  }
}

const SettingsScreen = lateComponent(() => import('./home/SettingsScreen'))
const Languages = lateComponent(() => import('./language/Languages'))
const Notifications = lateComponent(() => import('./reminders/Notifications'))
const ClockOutNotifications = lateComponent(() => import('./reminders/ClockOutNotifications'))
const WeekdaysPicker = lateComponent(() => import('./reminders/WeekdaysPicker'))

const Stack = createNativeStackNavigator<Screens>()

const innerScreens = [
  ROUTES.personal,
  ROUTES.profile,
  ROUTES.notificationsScreen,
  ROUTES.clockOutNotificationsScreen,
  ROUTES.clockInWeedaysPicker,
  ROUTES.biometricAuthSettingsScreen,
  ROUTES.language,
  ROUTES.productTools,
  ROUTES.featureFlags,
  ROUTES.admin,
  ROUTES.version,
]

/** The settings' tab. */
export function Settings() {
  useHideBottomNavigationBar(innerScreens)
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.settingsScreen} component={SettingsScreen} />
      <Stack.Screen name={ROUTES.personal} component={Personal} />
      <Stack.Screen name={ROUTES.profile} component={Profile} />
      <Stack.Screen name={ROUTES.notificationsScreen} component={Notifications} />
      <Stack.Screen name={ROUTES.admin} component={Admin} />
      <Stack.Screen name={ROUTES.productTools} component={ProductTools} />
      <Stack.Screen name={ROUTES.biometricAuthSettingsScreen} component={BiometricAuth} />
      <Stack.Screen name={ROUTES.clockOutNotificationsScreen} component={ClockOutNotifications} />
      <Stack.Screen name={ROUTES.clockInWeedaysPicker} component={WeekdaysPicker} />
      <Stack.Screen name={ROUTES.language} component={Languages} />
      <Stack.Screen name={ROUTES.featureFlags} component={FeatureFlags} />
      <Stack.Screen name={ROUTES.version} component={Version} />
    </Stack.Navigator>
  )
}
