import { router } from 'expo-router'
import { useRef } from 'react'

import { formatDateWithLocale } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { DaySheet } from '../components/DaySheet'
import { Leaves } from './Leaves'

/** Who is away on a day. A colleague's row leads to their page, once the sheet has made way. */
export default function LeavesBS() {
  const { t } = useTranslation()
  const sheet = useRef<Pick<BottomSheetHandle, 'close'>>(null)
  const chosenId = useRef<number>(undefined)

  const handlePress = (employeeId: number) => {
    chosenId.current ??= employeeId // a second press, on its way down, changes nothing
    sheet.current?.close()
  }
  const openChosen = () => {
    if (!chosenId.current) return
    router.navigate({ pathname: '/employees/employee', params: { employeeId: String(chosenId.current) } })
  }
  return (
    <DaySheet
      ref={sheet}
      getTitle={day =>
        t('screens.leaves_bottom_sheet.title', { date: formatDateWithLocale(day, 'monthDay') })
      }
      renderContent={day => <Leaves day={day} onPress={handlePress} />}
      onLeft={openChosen}
    />
  )
}
