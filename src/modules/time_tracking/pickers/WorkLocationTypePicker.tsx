import { ROUTES } from '@/core/navigation'
import { type WorkLocationType, WorkLocationTypes as Types } from '@/data/stores/attendance'

import { usePicker } from './usePicker'
import { type WorkLocationTypeParams, WorkLocationTypes } from './WorkLocationTypes'

interface Params extends WorkLocationTypeParams {
  /** Who works at the office says at which one. */
  showWorkPlace?: boolean
}

/** Where the work of a shift was done, or is going to be done. */
export default function WorkLocationTypePicker() {
  const { navigation, routeName, params, answerForm, answerHome } = usePicker<Params>()
  const isForShift = routeName === ROUTES.clockInShiftViewFormWorkLocationTypes

  const handleChoose = (workLocationType: WorkLocationType) => {
    if (workLocationType === Types.OFFICE && params.showWorkPlace) {
      const workplaces = isForShift
        ? ROUTES.clockInShiftViewFormWorkplaces
        : ROUTES.clockInBaseScreenFormWorkplaces
      return navigation.navigate(workplaces, params)
    }
    // Without a workplace of its own, the opener falls back to the one it knows.
    const choice = { workLocationType, workplace: undefined }
    if (isForShift) answerForm(ROUTES.clockInShiftView, choice)
    else answerHome(choice)
  }

  return <WorkLocationTypes selected={params.selectedWorkLocationType} onChoose={handleChoose} />
}
