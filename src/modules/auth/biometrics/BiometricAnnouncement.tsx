/*
 * Opens a sheet that offers biometric sign-in, once the store says it should be shown, and records
 * the offer at that moment. Accepting runs the device check; success closes this sheet and tells
 * the store, whose flag then brings up the confirmation, drawn by another component. Declining
 * just closes the sheet, since the offer is already recorded.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { AuthErrorLogger } from '@/core/logging'
import { saveBiometricAnnouncement } from '@/core/storage'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { SheetBody } from './SheetBody'
import { useBiometricCheck } from './useBiometricCheck'

const { view, modalSubmit, modalSuccess, modalFailure } = logEvents.biometricAuth
const events = { submit: modalSubmit, success: modalSuccess, failure: modalFailure }

/** Offers people who have just typed their password that a finger or a face may take its place. */
const BiometricAnnouncement = observer(function BiometricAnnouncement() {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const { run } = useSingleRun()
  const isRecognised = useBiometricCheck(events)
  const store = biometricAuthStore()
  const { biometryText: biometricType, biometryType } = store

  // Shown is offered, whatever comes of it: the app may be put away with the sheet open.
  useEffect(() => {
    // The component may be mounted while the store says no; the sheet then stays closed and
    // nothing is logged or saved.
    if (!store.shouldShowBiometricAnnouncement) return
    sheet.current?.open()
    log(view, { biometric_method: biometryType })
    // The save runs without being awaited, and the store is told in the same pass, so the running
    // app needn't wait for storage.
    void saveBiometricAnnouncement(true)
    store.setBiometricAnnouncement(true)
  }, [store, biometryType])

  const enable = async () => {
    try {
      // A check that isn't passed leaves the sheet open, so the person can try again or skip.
      if (!(await isRecognised())) return
      sheet.current?.close()
      // Follows the close, so that this sheet is already on its way out when the store asks for
      // the confirmation.
      await store.biometricSuccess()
    } catch (error) {
      AuthErrorLogger.trackError(error, { type: 'BiometricError' })
    }
  }

  return (
    <BottomSheetComponent ref={sheet} isUninvited high scrollable>
      <SheetBody
        title={t('screens.biometric_auth.announcement_sheet.title', { biometricType })}
        description={t('screens.biometric_auth.announcement_sheet.description')}
        cta={t('screens.biometric_auth.announcement_sheet.enable_cta', { biometricType })}
        onPressCTA={() => void run(enable)}
        skip={{
          title: t('screens.biometric_auth.announcement_sheet.skip_cta'),
          // Nothing to store here: the effect saved the announcement when it opened the sheet.
          onPress: () => sheet.current?.close(),
        }}
      />
    </BottomSheetComponent>
  )
})

export default BiometricAnnouncement
