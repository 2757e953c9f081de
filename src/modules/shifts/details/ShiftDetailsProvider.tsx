import { useIsFocused } from 'expo-router/react-navigation'
import { type PropsWithChildren, useEffect, useRef, useState } from 'react'

import type { PlannedShiftModel } from '@/data/stores/planning'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { type ShiftDetails, ShiftDetailsContext } from '../records/shiftDetails'
import { Shift } from './Shift'

/** Holds the one sheet that tells about a shift, for all screens around the table. */
export function ShiftDetailsProvider({ children }: PropsWithChildren) {
  const sheet = useRef<BottomSheetHandle>(null)
  const [shift, setShift] = useState<PlannedShiftModel>()
  const [details] = useState<ShiftDetails>(() => ({
    showShiftDetails(_row, pressed) {
      setShift(pressed)
      sheet.current?.open()
    },
  }))
  const closeShiftDetails = () => sheet.current?.close()

  // A colleague's page that was opened from the sheet would lie below it.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) sheet.current?.close()
  }, [isFocused])

  return (
    <ShiftDetailsContext value={details}>
      {children}
      <BottomSheetComponent ref={sheet} high scrollable fixed>
        {shift && <Shift shift={shift} onClose={closeShiftDetails} />}
      </BottomSheetComponent>
    </ShiftDetailsContext>
  )
}
