import { ROUTES, useScreenParams } from '@/core/navigation'

import { useReply } from './useReply'
import { WorkLocationTypes } from './WorkLocationTypes'

/** Where the work of a requested entry was done. Requests name no workplace. */
export default function EditRequestWorkLocationTypePicker() {
  const { answerForm } = useReply()
  const { selectedWorkLocationType } = useScreenParams(ROUTES.clockInEditRequestWorkLocationTypes)
  return (
    <WorkLocationTypes
      selected={selectedWorkLocationType}
      onChoose={workLocationType => answerForm(ROUTES.clockInEditRequestEdit, { workLocationType })}
    />
  )
}
