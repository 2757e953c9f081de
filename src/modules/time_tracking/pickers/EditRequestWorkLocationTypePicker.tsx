import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'

import { WorkLocationTypes } from './WorkLocationTypes'

/** Where the work of a requested entry was done. Requests name no workplace. */
export default function EditRequestWorkLocationTypePicker() {
  const handBack = useHandBack()
  const { selectedWorkLocationType } = useScreenParams(ROUTES.clockInEditRequestWorkLocationTypes)
  return (
    <WorkLocationTypes
      selected={selectedWorkLocationType}
      onChoose={workLocationType => handBack(ROUTES.clockInEditRequestEdit, { workLocationType })}
    />
  )
}
