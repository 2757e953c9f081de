/*
 * Shows the person and company at the top and below them cards of links, some of which depend on
 * rights, policies or the device. Most links go through the stack navigation by route name;
 * contracts and product news go through the router by path. Signing out runs from the button to a
 * confirmation and from there to leave, which clears what the device keeps for a quick return
 * before it ends the session.
 */
import { useRouter } from 'expo-router'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { feedbackDialogStore, ROUTES, useStackNavigation } from '@/core/navigation'
import { useAuthActions } from '@/session'
import { deleteUserCredentials } from '@/core/storage'
import { useCurrentAccess, useCurrentCompany } from '@/data/context'
import { can, hasFeature, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { biometricAuthStore } from '@/modules/auth'
import { useProductUpdatesPolicies } from '@/modules/product_updates'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { showAlert } from '@/platform/alert'

import { BiometricLink, BuildLinks } from './DeviceSettings'

/** Who is signed in, and the ways to all that can be set. */
const SettingsScreen = observer(function SettingsScreen() {
  const { t } = useTranslation()
  const { logout } = useAuthActions()
  const navigation = useStackNavigation()
  const router = useRouter()
  const access = useCurrentAccess({ cacheOnly: true })
  const companyName = useCurrentCompany()?.name
  const [isLeaving, setIsLeaving] = useState(false)
  const employee = employeeStore().current
  // False until the platform has answered, so the card that leads to the news is absent at first
  // and appears with the answer.
  const { seeProductUpdatesPage } = useProductUpdatesPolicies()
  // The order matters: can is asked only once an employee is there, so it never gets null or
  // undefined. Without the feature, the right isn't looked up at all.
  const canReadContract = hasFeature('dev_mobile_contracts') && !!employee && can(Verbs.readHirings, employee)

  // Each step is awaited before the next begins, so the stored credentials and the biometric state
  // are dealt with before the session ends. Moving logout to the front would run the clean-up
  // after the person has already been signed out.
  const leave = async () => {
    // Set before the first await, so the button is already read-only while the steps run.
    setIsLeaving(true)
    await deleteUserCredentials() // who signs out by hand does not want to come back by a finger
    await biometricAuthStore().reset()
    // The type tells a sign-out that the person asked for from one of another kind.
    await logout({ type: 'manual' })
  }
  // Only opens the question. Nothing is cleared until “Yes” is pressed, and “Cancel” has no
  // handler of its own, so it leaves everything as it was.
  const handleLogout = () =>
    showAlert(
      t('screens.settings.logout_confirmation.title'),
      t('screens.settings.logout_confirmation.description'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.yes'), style: 'destructive', onPress: () => void leave() },
      ],
    )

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
              label={t('screens.profile.tabs.profile.title')}
              onPress={() => navigation.navigate(ROUTES.profile)}
            />
            <Form.Link
              label={t('screens.profile.tabs.personal.title')}
              onPress={() => navigation.navigate(ROUTES.personal)}
            />
            {canReadContract && (
              <Form.Link
                label={t('screens.settings.contract.title')}
                onPress={() => router.push('/contracts')}
              />
            )}
          </Form>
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
          {seeProductUpdatesPage && (
            <Form>
              <Form.Link
                label={t('screens.settings.discover.title')}
                onPress={() => router.push('/discover/product-updates')}
              />
            </Form>
          )}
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

export default SettingsScreen

/**
 * The names may shrink, so a long name has to fit into the width beside the avatar instead of
 * pushing past the edge of the row.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.xl },
  cards: { gap: spacing.md },
  names: { flexShrink: 1, gap: spacing['3xs'] },
})
