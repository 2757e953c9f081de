import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { BiometricConfirmationSheet } from './BiometricConfirmationSheet'
import { BiometricSettingsActivation } from './BiometricSettingsActivation'

/** Time for the confirmation to slide down before it goes. */
const GOES_AFTER = 1_000

/** The sheets that lie over the signed-in screens, whichever of these asks for them. */
const BiometricSheets = observer(function BiometricSheets() {
  const { showConfirmationModal } = biometricAuthStore()
  const [isKept, setIsKept] = useState(showConfirmationModal)
  if (showConfirmationModal && !isKept) setIsKept(true)

  useEffect(() => {
    if (showConfirmationModal) return
    const timer = setTimeout(() => setIsKept(false), GOES_AFTER)
    return () => clearTimeout(timer)
  }, [showConfirmationModal])

  return (
    <>
      <BiometricSettingsActivation />
      {isKept && <BiometricConfirmationSheet />}
    </>
  )
})

export default BiometricSheets
