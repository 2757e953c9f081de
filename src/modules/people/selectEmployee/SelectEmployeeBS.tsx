import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useRef } from 'react'

import { useLeavePage } from '@/core/navigation'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { SelectEmployeeBottomSheet } from './SelectEmployeeBottomSheet'
import type { SelectEmployeeParams } from './useData'

/** The sheet of an address. The field that opened it finds the choice in the parameters of its own page. */
export default function SelectEmployeeBS() {
  const params = useLocalSearchParams<SelectEmployeeParams>()
  const sheet = useRef<BottomSheetHandle>(null)
  const leavePage = useLeavePage()
  const chosenId = useRef<number>(undefined)
  useEffect(() => sheet.current?.open(), [])

  // However the sheet closes, this is the one place that leaves its page.
  const handleClosed = () => {
    if (leavePage() && chosenId.current)
      router.setParams({ ...params, selectedEmployeeId: String(chosenId.current) })
  }
  const handleSelect = ({ employeeId }: { employeeId: number }) => {
    chosenId.current ??= employeeId // a second press, on its way down, changes nothing
    sheet.current?.close()
  }
  return (
    <SelectEmployeeBottomSheet
      innerRef={sheet}
      params={params}
      onSelect={handleSelect}
      onClose={handleClosed}
    />
  )
}
