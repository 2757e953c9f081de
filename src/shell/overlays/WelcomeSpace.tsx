/*
 * Covers the screen with a greeting until the person presses its one button. The outer component
 * waits for the employee and their onboarding, then mounts the inner one, which reads from local
 * storage whether this greeting is still to be shown. Pressing the button stores false, and that
 * stored value is also what closes the modal. People with an onboarding stay where they are, the
 * others are taken to the settings tab.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { getAbsoluteImageUri } from '@/core/config'
import { LocalStorageKeys, useLocalStorage } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { safeTabNavigation } from '@/core/navigation'
import { useCurrentCompany } from '@/data/context'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
import { useHasOnboardingProcess } from '@/modules/tasks'
import { Button } from '@/orlim/atoms/Button'
import { Image } from '@/orlim/atoms/Image'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { QuorvelleLogo } from '@/orlim/illustrations/QuorvelleLogo'
import { Modal } from '@/orlim/organisms/SheetModal'

/** Greets people who are not quite there yet, and leads them to what the company needs from them first. */
export const WelcomeSpace = observer(function WelcomeSpace() {
  const employee = employeeStore().current
  // The id is turned from text into a number, so '42' is asked for as 42; without an employee the
  // hook still runs, with undefined.
  const { loading, hasOnboardingProcess, onboardingId } = useHasOnboardingProcess(
    employee?.id ? Number(employee.id) : undefined,
  )
  // Each onboarding has its own greeting. Before it is known, somebody who has answered theirs would see another.
  if (!employee || loading) return null
  // A component of its own, because its storage hook needs the final onboarding id and hooks can't
  // follow the early return above.
  return <Greeting {...{ employee, hasOnboardingProcess, onboardingId }} />
})

interface GreetingProps {
  employee: EmployeeModel
  hasOnboardingProcess: boolean
  /**
   * Undefined when there is no onboarding to tell one greeting from another.
   */
  onboardingId: number | undefined
}

const Greeting = observer(function Greeting({ employee, hasOnboardingProcess, onboardingId }: GreetingProps) {
  const { t } = useTranslation()
  const company = useCurrentCompany()
  // Follows the window, so the content grows or shrinks when its size changes. At a height of 800
  // the content is at least 680 high.
  const { height } = useWindowDimensions()
  // An onboarding with id 12 is passed on as '12', so its answer is kept apart from that of
  // another onboarding. Without an id the last argument is undefined.
  const isToBeShown = useLocalStorage(
    LocalStorageKeys.WELCOME_SPACE_MODAL,
    employee.hasWelcomeSpaceAccess,
    onboardingId ? String(onboardingId) : undefined,
  )

  const handleStart = () => {
    // Not waited for: logging or navigation follows at once, and the modal closes through the
    // changed value. As the close button is hidden, this is the step that ends the greeting.
    void isToBeShown.setValue(false)
    if (hasOnboardingProcess) log(logEvents.onboardingTasks.onboardingStart)
    else safeTabNavigation('settings')
  }

  // Open only after the stored value has been read, or somebody who has already answered would see
  // the greeting flash up.
  return (
    <Modal
      open={!isToBeShown.loading && isToBeShown.storedValue}
      isUninvited
      hideCloseButton
      noBorder
      snapPoints={['100%']}
      Footer={PoweredBy}
    >
      <View style={[styles.content, { minHeight: height * 0.85 }]}>
        {company?.logo && (
          <Image
            accessibilityLabel={company.name ?? undefined}
            contentFit="contain"
            source={{ uri: getAbsoluteImageUri(company.logo) }}
            style={styles.logo}
          />
        )}
        <View style={styles.texts}>
          <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
            {t('screens.welcome_space.hello', { name: company?.name ?? '' })}
          </TextComponent>
          <TextComponent fontSize="18" color="grey800" textAlign="center">
            {t('screens.welcome_space.description')}
          </TextComponent>
        </View>
        <Button
          fullWidth
          title={t(
            hasOnboardingProcess
              ? 'screens.welcome_space.start_onboarding'
              : 'screens.welcome_space.go_to_profile',
          )}
          onPress={handleStart}
        />
      </View>
    </Modal>
  )
})

/**
 * Handed to the modal as a component, not as an element. It is declared at module level so that it
 * stays the same component between renders; one created inside the greeting would be mounted anew
 * each time.
 */
function PoweredBy() {
  const { t } = useTranslation()
  return (
    <View style={styles.footer}>
      <TextComponent color="grey800">{t('screens.welcome_space.powered')}</TextComponent>
      <QuorvelleLogo width={96} height={20} />
    </View>
  )
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing['2xl'],
    paddingHorizontal: spacing['2xl'],
  },
  texts: { gap: spacing.sm },
  logo: { width: '100%', height: 70 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.md,
  },
})
