/*
 * Shows a confirmation sheet for as long as a flag in the biometric store asks for it. The store
 * opens it by setting the flag; the button, or the sheet's own close callback, clears the flag
 * again, so that sheet and store agree.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import { SheetLight } from '@/orlim/molecules/SheetLight'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { SheetBody } from './SheetBody'

/** Confirms that a finger or a face is set up, to people who did so from the announcement. */
export const BiometricConfirmationSheet = observer(function BiometricConfirmationSheet() {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const store = biometricAuthStore()
  const { showConfirmationModal: isWanted, biometryText: biometricType } = store

  // Runs on mount too, so a sheet mounted because the flag is already true opens at once. Later it
  // acts only when the flag changes.
  useEffect(() => {
    if (isWanted) sheet.current?.open()
    else sheet.current?.close()
  }, [isWanted])

  // Must run however the sheet closes: were the flag left true, the next success would change
  // nothing and the effect would not open the sheet again.
  const handleClosed = () => store.setShowConfirmationModal(false)
  // Clears the flag at once instead of waiting for the sheet to report that it has closed.
  const handleContinue = () => {
    handleClosed()
    sheet.current?.close()
  }

  return (
    <BottomSheetComponent
      ref={sheet}
      high
      scrollable
      enablePanDownToClose={false}
      handleComponent={null} // it would promise that the sheet can be dragged
      backgroundComponent={SheetLight}
      closeCallback={handleClosed}
    >
      <SheetBody
        title={t('screens.biometric_auth.confirmation_sheet.title', { biometricType })}
        description={t('screens.biometric_auth.confirmation_sheet.description')}
        cta={t('screens.biometric_auth.confirmation_sheet.continue_cta')}
        onPressCTA={handleContinue}
      />
    </BottomSheetComponent>
  )
})
