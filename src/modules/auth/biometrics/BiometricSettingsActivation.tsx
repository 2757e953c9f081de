/*
 * Shows a sheet that leads to the device's settings when the biometric store asks for it, and logs
 * both the view and the press. The store's flag opens the sheet; closing it, leaving for the
 * settings or unmounting clears the flag.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { linking } from '@/platform/linking'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { SheetBody } from './SheetBody'

/** Sends people whose device knows no finger or face of theirs to its settings. */
export const BiometricSettingsActivation = observer(function BiometricSettingsActivation() {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const store = biometricAuthStore()
  const { settingsActivationModalVisible: isVisible, biometryType, biometryText: biometricType } = store

  // Only opens: when the flag turns false the sheet is not closed from here, so whoever clears it
  // has to close the sheet as well.
  useEffect(() => {
    if (!isVisible) return
    log(logEvents.biometricAuth.systemSettingsView, { biometric_method: biometryType })
    sheet.current?.open()
  }, [isVisible, biometryType])

  const handleClosed = () => store.setSettingsActivationModalVisible(false)
  // Clears the flag on unmount. Left true, it would open the sheet unasked the next time this
  // component mounts.
  useEffect(() => () => store.setSettingsActivationModalVisible(false), [store])

  // The flag and the sheet are dealt with before the app gives way to the settings, so people
  // don't come back to a sheet that still asks them to go there.
  const handleOpenSettings = () => {
    log(logEvents.biometricAuth.systemSettingsAccess, { biometric_method: biometryType })
    handleClosed()
    sheet.current?.close()
    void linking.openSettings()
  }

  return (
    <BottomSheetComponent ref={sheet} high scrollable closeCallback={handleClosed}>
      <SheetBody
        title={t('screens.biometric_auth.modal_activation.title', { biometricType })}
        description={t('screens.biometric_auth.modal_activation.description')}
        cta={t('screens.biometric_auth.modal_activation.open_settings')}
        onPressCTA={handleOpenSettings}
      />
    </BottomSheetComponent>
  )
})
