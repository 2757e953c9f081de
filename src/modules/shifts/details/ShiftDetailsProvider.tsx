import { useIsFocused } from 'expo-router/react-navigation'
import { type PropsWithChildren, useEffect, useRef, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { graphqlClient } from '@/data/graphql'
import { ShiftsRowsDocument } from '@/data/graphql/generated/operations/ShiftsRows'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { type ShiftDetails, ShiftDetailsContext } from '../records/shiftDetails'
import { useLatestShift } from '../records/useLatestShift'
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
  const { t } = useTranslation()
  const closeShiftDetails = () => sheet.current?.close()

  // A colleague's page that was opened from the sheet would lie below it.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) sheet.current?.close()
  }, [isFocused])

  return (
    <ShiftDetailsContext value={details}>
      {children}
      <BottomSheetComponent ref={sheet} label={t('common.shifts')} high scrollable fixed>
        {shift && <LatestShift shift={shift} onClose={closeShiftDetails} />}
      </BottomSheetComponent>
    </ShiftDetailsContext>
  )
}

/** Others decide about a swap while the sheet is open. */
function LatestShift({ shift, onClose }: ShiftProps) {
  const latest = useLatestShift(shift.id ?? null) ?? shift
  const hasChangedHands = latest.employeeId !== shift.employeeId
  useEffect(() => {
    // The table still has it in the old row.
    if (hasChangedHands) void graphqlClient.refetchQueries({ include: [ShiftsRowsDocument] }).catch(() => {})
  }, [hasChangedHands])
  return <Shift shift={latest} onClose={onClose} />
}
