import { ROUTES, useScreenParams } from '@/core/navigation'

import { useAnswer } from './useAnswer'
import { WorkLocationTypes } from './WorkLocationTypes'

/** Where the work of a requested entry was done. Requests name no workplace. */
export default function EditRequestWorkLocationTypePicker() {
  const { answerForm } = useAnswer()
  const { selectedWorkLocationType } = useScreenParams(ROUTES.clockInEditRequestWorkLocationTypes)
  return (
    <WorkLocationTypes
      selected={selectedWorkLocationType}
      onChoose={workLocationType => answerForm(ROUTES.clockInEditRequestEdit, { workLocationType })}
    />
  )
}
