/*
 * Holds the settings as a native stack of their own, whose first screen shows the signed-in person
 * and company above links to the other screens and the way to sign out. The links navigate by
 * route name, so a screen has to be registered in the stack to be reached from here. Signing out
 * runs from the button through a confirmation to a fixed sequence that ends in `logout`. The names
 * of the inner screens are also handed to a hook that deals with the bottom bar.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { feedbackDialogStore, ROUTES, type Screens, useStackNavigation } from '@/core/navigation'
import { useAuthActions } from '@/session'
import { deleteUserCredentials } from '@/core/storage'
import { useCurrentAccess, useCurrentCompany } from '@/data/context'
import { BiometricAuth, biometricAuthStore } from '@/modules/auth'
import { ClockOutNotifications, Notifications, WeekdaysPicker } from '@/modules/settings'
import { Admin, FeatureFlags, ProductTools, Version } from '@/modules/staff_tools'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { spacing } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { showAlert } from '@/platform/alert'

import { BiometricLink, BuildLinks } from './DeviceSettings'

/**
 * Interfaces merge, so this adds an entry to the shared parameter list without touching its
 * module: whoever navigates to the weekdays picker has to pass a `reminderId`. It exists for the
 * type checker alone and leaves nothing behind at run time.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.clockInWeedaysPicker]: { reminderId: string }
  }
}

/**
 * Made once, outside the components: a navigator created while rendering would be a new component
 * type each time, and React would remount it and drop its history.
 */
const Stack = createNativeStackNavigator<Screens>()

const SettingsScreen = observer(function SettingsScreen() {
  const { t } = useTranslation()
  const { logout } = useAuthActions()
  const navigation = useStackNavigation()
  // Both this and the company may be undefined, so the fields below are read with `?.` and the
  // header is then drawn without them.
  const access = useCurrentAccess({ cacheOnly: true })
  const companyName = useCurrentCompany()?.name
  // Turns true once the person has confirmed, and makes the sign-out button read-only while the
  // steps of `leave` run.
  const [isLeaving, setIsLeaving] = useState(false)

  // Each step is awaited, so `logout` starts only when the stored credentials and the biometric
  // state have been dealt with.
  const leave = async () => {
    setIsLeaving(true)
    await deleteUserCredentials() // who signs out by hand does not want to come back by a finger
    await biometricAuthStore().reset()
    await logout({ type: 'manual' })
  }
  // Only asks. Cancel has no handler, so nothing is changed by it; "yes" starts `leave` without
  // waiting, since the alert has no use for its promise.
  const handleLogout = () =>
    showAlert(
      t('screens.settings.logout_confirmation.title'),
      t('screens.settings.logout_confirmation.description'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.yes'), style: 'destructive', onPress: () => void leave() },
      ],
    )

  // The biometric link depends on a store that is read during rendering, which is why the
  // component is an `observer`.
  return (
    <ScreenProvider title={t('common.settings')}>
      <Screen>
        <View style={styles.person}>
          <Avatar
            avatarUri={access?.avatar}
            fullSize={access?.avatarFull}
            label={access?.fullName}
            size="s64"
          />
          <View style={styles.names}>
            <TextComponent fontSize="20" fontWeight="semibold">
              {access?.fullName}
            </TextComponent>
            <TextComponent color="grey800">{companyName}</TextComponent>
          </View>
        </View>
        <View style={styles.cards}>
          <Form>
            <Form.Link
              label={t('screens.settings.notifications.title')}
              onPress={() => navigation.navigate(ROUTES.notificationsScreen)}
            />
            {biometricAuthStore().shouldShowBiometricOption && <BiometricLink />}
            <Form.Link
              label={t('screens.home.action_sheet.share_feedback')}
              onPress={() => feedbackDialogStore().setShouldShow(true)}
            />
          </Form>
          <BuildLinks />
          <Form>
            <Form.Button
              label={t('screens.settings.logout_confirmation.title')}
              type="danger"
              readonly={isLeaving}
              onPress={handleLogout}
            />
          </Form>
        </View>
      </Screen>
    </ScreenProvider>
  )
})

/**
 * The stack's first screen, `settingsScreen`, is left out, so these are only the screens reached
 * from it. A new inner screen is registered in the stack below and, if the bar is to treat it like
 * the others, named here too.
 */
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

export function SettingsTab() {
  useHideBottomNavigationBar(innerScreens)
  // No initial route is named, so the navigator starts with the first screen listed:
  // `settingsScreen` has to stay on top.
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.settingsScreen} component={SettingsScreen} />
      <Stack.Screen name={ROUTES.biometricAuthSettingsScreen} component={BiometricAuth} />
      <Stack.Screen name={ROUTES.productTools} component={ProductTools} />
      <Stack.Screen name={ROUTES.featureFlags} component={FeatureFlags} />
      <Stack.Screen name={ROUTES.admin} component={Admin} />
      <Stack.Screen name={ROUTES.version} component={Version} />
      <Stack.Screen name={ROUTES.notificationsScreen} component={Notifications} />
      <Stack.Screen name={ROUTES.clockOutNotificationsScreen} component={ClockOutNotifications} />
      <Stack.Screen name={ROUTES.clockInWeedaysPicker} component={WeekdaysPicker} />
    </Stack.Navigator>
  )
}

/**
 * `flexShrink` on the names lets a long one give way to the avatar and wrap; React Native's
 * default of 0 would let it run out of the row.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.xl },
  cards: { gap: spacing.md },
  names: { flexShrink: 1, gap: spacing['3xs'] },
})
