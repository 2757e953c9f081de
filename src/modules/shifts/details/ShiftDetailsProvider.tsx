import { useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useRef, useState } from 'react'

import type { PlannedShiftModel } from '@/data/stores/planning'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { type ShiftDetails, ShiftDetailsContext } from '../records/shiftDetails'
import { swappingShiftsStore } from '../records/swappingShiftsStore'
import { Shift, type ShiftProps } from './Shift'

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
        {shift && <LatestShift shift={shift} onClose={closeShiftDetails} />}
      </BottomSheetComponent>
    </ShiftDetailsContext>
  )
}

/** The table is brought up to date while the sheet is open; a shift may even change hands. */
const LatestShift = observer(function LatestShift({ shift, onClose }: ShiftProps) {
  const rows = swappingShiftsStore().store?.dataShiftsRows ?? []
  const holder = rows.find(row => row.findShiftById(Number(shift.id)))
  return <Shift shift={holder?.findShiftById(Number(shift.id)) ?? shift} onClose={onClose} />
})
