import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { getLocationById } from '@/data/context'
import { isWorkLocationType, WorkLocationTypes } from '@/data/stores/attendance'
import { Form } from '@/orlim/organisms/formKit/Form'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { usePickerAnswers } from '../../records/pickerAnswers'
import { isEditRequest, type MarkChanged, type TimesheetRecord } from '../../records/timesheetRecord'

interface WorkLocationFieldProps {
  shift: TimesheetRecord
  /** People say whether they work at home, at the office or on a trip. Otherwise only the workplace counts. */
  hasWorkLocation: boolean
  isReadOnly: boolean
  setIsShiftFieldChanged?: MarkChanged
}

/** Where the work was done. */
export const WorkLocationField = observer(function WorkLocationField({
  shift,
  hasWorkLocation,
  isReadOnly,
  setIsShiftFieldChanged,
}: WorkLocationFieldProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const answers = usePickerAnswers()

  const isRequest = isEditRequest(shift)
  const storedType = shift.locationType
  const type = answers.workLocationType ?? storedType ?? shift.getDefaultWorkLocationType(hasWorkLocation)
  const storedWorkplace = isRequest ? undefined : shift.get('workplace_id')
  const workplace = answers.workplace ? Number(answers.workplace) : storedWorkplace

  useEffect(() => {
    if (!isEditRequest(shift) && workplace) shift.set({ workplace_id: workplace })
  }, [workplace, shift])

  const markChanged = useEffectEvent(() => setIsShiftFieldChanged?.(true))
  useEffect(() => {
    // Marked as changed, an entry that is closed to changes would be sent for approval with its project.
    if (isReadOnly || !isWorkLocationType(type) || type === shift.locationType) return
    if (isEditRequest(shift)) shift.set({ locationType: type })
    else shift.set({ location_type: type })
    markChanged()
  }, [type, shift, isReadOnly])

  const workplaceName = workplace ? getLocationById(workplace)?.name : undefined
  const showsWorkplace = !hasWorkLocation || storedType === WorkLocationTypes.OFFICE
  const shownType = isWorkLocationType(storedType) ? storedType : WorkLocationTypes.OFFICE
  const typeName = t(`screens.home.clock_in.work_location.types.${shownType}`)

  const handlePress = () => {
    const selectedWorkplace = workplace ? String(workplace) : undefined
    if (!hasWorkLocation) {
      navigation.navigate(ROUTES.clockInShiftViewFormWorkplaces, { ...answers, selectedWorkplace })
    } else if (isRequest) {
      navigation.navigate(ROUTES.clockInEditRequestWorkLocationTypes, {
        ...answers,
        selectedWorkLocationType: shownType,
      })
    } else {
      navigation.navigate(ROUTES.clockInShiftViewFormWorkLocationTypes, {
        ...answers,
        selectedWorkLocationType: shownType,
        showWorkPlace: true,
        selectedWorkplace,
      })
    }
  }

  return (
    <Form>
      <Form.Link
        label={t('screens.home.clock_in.work_location.title')}
        content={(showsWorkplace && workplaceName) || typeName}
        // A request names no workplace, so that without types there is nothing to choose.
        readonly={isReadOnly || (isRequest && !hasWorkLocation)}
        onPress={handlePress}
      />
    </Form>
  )
})
