import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { getLocationById } from '@/data/context'
import { isWorkLocationType, WorkLocationTypes } from '@/data/stores/attendance'
import { Form } from '@/orlim/organisms/formKit/Form'

import { usePickerAnswers } from '../../records/pickerAnswers'
import { isEditRequest, type TimesheetRecord } from '../../records/timesheetRecord'

interface WorkLocationFieldProps {
  shift: TimesheetRecord
  /** People say whether they work at home, at the office or on a trip. Otherwise only the workplace counts. */
  hasWorkLocation: boolean
  /** It can be said at which workplace. Requests name none. */
  hasWorkplace?: boolean
  isReadOnly: boolean
}

/** Where the work was done. */
export const WorkLocationField = observer(function WorkLocationField({
  shift,
  hasWorkLocation,
  hasWorkplace = !isEditRequest(shift),
  isReadOnly,
}: WorkLocationFieldProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const answers = usePickerAnswers()

  const isRequest = isEditRequest(shift)
  const storedType = shift.locationType
  // Only a new entry gets a usual place. An existing one without a place stays so until somebody chooses one.
  const usualType = shift.isNew
    ? (storedType ?? shift.getDefaultWorkLocationType(hasWorkLocation))
    : undefined
  const type = answers.workLocationType ?? usualType
  const storedWorkplace = isEditRequest(shift) ? undefined : shift.committedAttributes.workplace_id
  const workplace = answers.workplace ? Number(answers.workplace) : storedWorkplace

  useEffect(() => {
    if (!isEditRequest(shift)) shift.set({ workplace_id: workplace }) // also when one was given up again
  }, [workplace, shift])

  useEffect(() => {
    if (isReadOnly || !isWorkLocationType(type)) return
    if (isEditRequest(shift)) shift.set({ locationType: type })
    else shift.set({ location_type: type })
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
        showWorkPlace: hasWorkplace,
        selectedWorkplace,
      })
    }
  }

  return (
    <Form>
      <Form.Link
        label={t('screens.home.clock_in.work_location.title')}
        content={(showsWorkplace && workplaceName) || typeName}
        // With neither types nor workplaces there is nothing to choose.
        readonly={isReadOnly || (!hasWorkplace && !hasWorkLocation)}
        onPress={handlePress}
      />
    </Form>
  )
})
