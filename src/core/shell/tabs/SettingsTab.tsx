/*
 * Holds the settings tab: a stack of its own with one screen, which shows the person and their
 * company and lets them sign out. Signing out goes from the button to a confirmation, then to the
 * stored credentials, and last to the session.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'
import type { ParamListBase } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES } from '@/core/navigation'
import { useAuthActions } from '@/core/session'
import { deleteUserCredentials } from '@/core/storage'
import { useCurrentAccess, useCurrentCompany } from '@/data/context'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { spacing } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { showAlert } from '@/platform/alert'

/**
 * Created once, outside the components: a new stack on each drawing would be another component to
 * React, which would then mount the screen afresh and lose its state.
 */
const Stack = createNativeStackNavigator<ParamListBase>()

const SettingsScreen = observer(function SettingsScreen() {
  const { t } = useTranslation()
  const { logout } = useAuthActions()
  const access = useCurrentAccess({ cacheOnly: true })
  const companyName = useCurrentCompany()?.name
  const [isLeaving, setIsLeaving] = useState(false)

  // The credentials are deleted and awaited first, so they are gone before the session ends.
  // `isLeaving` is not set back here, which keeps the button read-only from the confirmation on.
  const leave = async () => {
    setIsLeaving(true)
    await deleteUserCredentials() // who signs out by hand does not want to come back by a finger
    await logout({ type: 'manual' })
  }
  // Only the second button leads to `leave`; cancelling leaves the session and the credentials as
  // they are.
  const handleLogout = () =>
    showAlert(
      t('screens.settings.logout_confirmation.title'),
      t('screens.settings.logout_confirmation.description'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.yes'), style: 'destructive', onPress: () => void leave() },
      ],
    )

  // Access and company may both be missing, and the avatar and the two lines of text then get
  // undefined instead of failing.
  return (
    <ScreenProvider title={t('common.settings')}>
      <Screen>
        <View style={styles.person}>
          <Avatar avatarUri={access?.avatar} label={access?.fullName} size="s64" />
          <View style={styles.names}>
            <TextComponent fontSize="20" fontWeight="semibold">
              {access?.fullName}
            </TextComponent>
            <TextComponent color="grey800">{companyName}</TextComponent>
          </View>
        </View>
        <Form>
          <Form.Button
            label={t('screens.settings.logout_confirmation.title')}
            type="danger"
            readonly={isLeaving}
            onPress={handleLogout}
          />
        </Form>
      </Screen>
    </ScreenProvider>
  )
})

/**
 * The stack's options come from the shared headerless set, and the title is given to the
 * `ScreenProvider` inside the screen instead.
 */
export const SettingsTab = () => (
  <Stack.Navigator screenOptions={headerlessScreenOptions}>
    <Stack.Screen name={ROUTES.settingsScreen} component={SettingsScreen} />
  </Stack.Navigator>
)

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.xl },
  names: { flexShrink: 1, gap: spacing['3xs'] },
})
