/*
 * Shows the version of the installed app with the start of its over-the-air update, a button that
 * copies this text and, if an update is needed, one that fetches it. The text is put together once
 * and serves both the label and the clipboard. An update may restart the app only if mayRestart
 * agrees.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import { ROUTES, useIsInFront, useStackNavigation } from '@/core/navigation'
import {
  getNativeAppVersion,
  getOTAVersion,
  updateOTAOrRedirectToStore,
  useNeedsUpdate,
} from '@/core/updates'
import { haveChangesArrived } from '@/data/http'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { spacing } from '@/orlim/foundations/tokens'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { copyText } from '@/platform/clipboard'

const LENGTH_OF_UPDATE = 4

/**
 * With version 2.4.0 and an update whose name starts with abcdef this gives “2.4.0 OTA: abcd”.
 * Without an update only the version and a space remain.
 */
const describeBuild = () => {
  const update = getOTAVersion()
  return `${getNativeAppVersion() ?? ''} ${update ? `OTA: ${update.slice(0, LENGTH_OF_UPDATE)}` : ''}`
}

/** What somebody who asks for help is asked for first. */
export function AppVersion() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { navigate } = useStackNavigation()
  const isInFront = useIsInFront()
  const needsUpdate = useNeedsUpdate()
  const { isBusy, run } = useSingleRun()
  // Passed as a function, so the build is described on the first render only and kept from then
  // on.
  const [build] = useState(describeBuild)
  const version = `${t('screens.settings.version.title')} ${build}`

  // The failure handler is the second argument of then, so it answers for the copying alone and
  // not for an error in showing the first toast.
  const copyToClipboard = () =>
    copyText(version).then(
      () => showToast(t('screens.settings.version.copied_to_clipboard')),
      () => showToast(t('screens.settings.version.error_copying_to_clipboard'), 'error'),
    )
  // Waits for the changes first and asks about the screen afterwards, since the person may have
  // gone elsewhere in the meantime. If the changes have not arrived, the answer is no without
  // looking further.
  const mayRestart = async () => (await haveChangesArrived()) && isInFront()
  // A failure ends in the device's console, so the promise given to run doesn't reject.
  const update = () =>
    updateOTAOrRedirectToStore(mayRestart).catch(error =>
      deviceConsole.error('The update failed', String(error)),
    )

  return (
    <View style={styles.row}>
      <Touchable hitSlop={spacing.sm} onPress={() => navigate(ROUTES.version)}>
        <TextComponent color="grey800">{version}</TextComponent>
      </Touchable>
      <Button variant="transparent" size="300" icon="copy" onPress={() => void copyToClipboard()} />
      {needsUpdate && (
        <Button
          variant="transparent"
          size="300"
          icon="refresh"
          accessibilityLabel={t('common.updates.update_app')}
          loading={isBusy}
          onPress={() => void run(update)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing['3xs'] },
})
