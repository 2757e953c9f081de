import { ROUTES } from '@/core/navigation'

import { usePicker } from './usePicker'
import { type WorkLocationTypeParams, WorkLocationTypes } from './WorkLocationTypes'

/** Where the work of a requested entry was done. Requests name no workplace. */
export default function EditRequestWorkLocationTypePicker() {
  const { params, answerForm } = usePicker<WorkLocationTypeParams>()
  return (
    <WorkLocationTypes
      selected={params.selectedWorkLocationType}
      onChoose={workLocationType => answerForm(ROUTES.clockInEditRequestEdit, { workLocationType })}
    />
  )
}
