/*
 * Shows the installed versions and offers the update. The facts are gathered on each render and
 * filtered by privilege before they reach the form. A press on the button hands
 * `updateOTAOrRedirectToStore` a check for whether a restart is acceptable; success and failure
 * both end the loading state.
 */
import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import { useIsInFront } from '@/core/navigation'
import {
  getNativeAppVersion,
  getNativeBuildVersion,
  getOTAVersion,
  updateOTAOrRedirectToStore,
  useNeedsUpdate,
} from '@/core/updates'
import { haveChangesArrived } from '@/data/http'
import { Button } from '@/orlim/atoms/Button'
import { spacing } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { linking } from '@/platform/linking'

import { useIsPrivileged } from './useIsPrivileged'

/** The contract between a build and the scripts that may be sent to it. */
const RUNTIME_VERSION = '191'
const BRANCH = 'main'
/**
 * Characters of the update's id that are shown; the rest is cut.
 */
const LENGTH_OF_UPDATE = 8

function describeUpdate() {
  const version = getOTAVersion()
  // "0123456789abcdef" becomes "01234567...". Without an update over the air there is a dash.
  return version ? `${version.slice(0, LENGTH_OF_UPDATE)}...` : '-'
}

interface Fact {
  title: string
  value?: string
  /**
   * Left out, the fact is for everybody.
   */
  isForPrivileged?: boolean
}

/**
 * A function rather than a constant, so the versions are read when the screen draws and not when
 * the module loads.
 */
const getFacts = (): Fact[] => [
  { title: 'Native App Version', value: getNativeAppVersion() },
  { title: 'Native Build Version', value: getNativeBuildVersion() },
  { title: 'Runtime Version', value: RUNTIME_VERSION },
  { title: 'OTA', value: describeUpdate() },
  { title: 'Branch', value: BRANCH, isForPrivileged: true },
  { title: 'Scheme', value: linking.createAddress('/'), isForPrivileged: true },
]

/** What exactly is installed, and a way to something newer. */
export default function Version() {
  const { t } = useTranslation()
  const showToast = useToast()
  const isInFront = useIsInFront()
  const isPrivileged = useIsPrivileged()
  const needsUpdate = useNeedsUpdate()
  // Privileged people see all facts; for others those marked `isForPrivileged` drop out.
  const facts = getFacts().filter(({ isForPrivileged }) => isPrivileged || !isForPrivileged)
  const [isUpdating, setIsUpdating] = useState(false)
  // Clears the loading state when the screen gains focus, even if the update call has not settled.
  // `useCallback` keeps the function the same; a new one on each render would run the effect again
  // each time and stop the spinner early.
  useFocusEffect(useCallback(() => setIsUpdating(false), []))

  // Whether the screen is in front is asked after the wait, since the person may have left it
  // meanwhile. If the changes have not arrived, the answer is false straight away.
  const mayRestart = async () => (await haveChangesArrived()) && isInFront()
  const handleUpdate = async () => {
    setIsUpdating(true)
    try {
      // Passes the function itself, not its result, so the check can happen at the moment it
      // matters.
      await updateOTAOrRedirectToStore(mayRestart)
    } catch (error) {
      // The log gets the cause, the person a general message; the error goes no further, which
      // lets the caller discard the promise.
      deviceConsole.error('The update failed', String(error))
      showToast(t('common.error'), 'error')
    } finally {
      setIsUpdating(false) // back from the store, the person may want to go there again
    }
  }

  // One flag decides both the button's title and whether it can be pressed. A fact without a value
  // shows a dash, so its row stays.
  return (
    <ScreenProvider title={t('screens.settings.version.title')}>
      <Screen>
        <View style={styles.content}>
          <Form>
            {facts.map(({ title, value }) => (
              <Form.Row key={title} label={title} value={value ?? '-'} />
            ))}
          </Form>
          <Button
            fullWidth
            size="400"
            icon="refresh"
            title={t(needsUpdate ? 'common.updates.update_app' : 'common.updates.updated')}
            enabled={needsUpdate}
            loading={isUpdating}
            onPress={() => void handleUpdate()}
          />
        </View>
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({ content: { gap: spacing.xl } })
