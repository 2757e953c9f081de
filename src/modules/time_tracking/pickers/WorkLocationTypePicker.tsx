import { useRoute } from 'expo-router/react-navigation'

import { ROUTES, useHandBack, useScreenParams, useStackNavigation } from '@/core/navigation'
import { type WorkLocationType, WorkLocationTypes as Types } from '@/data/stores/attendance'

import { WorkLocationTypes } from './WorkLocationTypes'

/** Where the work of a shift was done, or is going to be done. */
export default function WorkLocationTypePicker() {
  const navigation = useStackNavigation()
  const handBack = useHandBack()
  const params = useScreenParams(
    ROUTES.homeClockInWorkLocationTypes,
    ROUTES.clockInShiftViewFormWorkLocationTypes,
  )
  const isForShift = useRoute().name === ROUTES.clockInShiftViewFormWorkLocationTypes

  const handleChoose = (workLocationType: WorkLocationType) => {
    if (workLocationType === Types.OFFICE && params.showWorkPlace) {
      const workplaces = isForShift
        ? ROUTES.clockInShiftViewFormWorkplaces
        : ROUTES.clockInBaseScreenFormWorkplaces
      return navigation.navigate(workplaces, params)
    }
    // Without a workplace of its own, the opener falls back to the one it knows.
    const choice = { workLocationType, workplace: undefined }
    if (isForShift) handBack(ROUTES.clockInShiftView, choice)
    else handBack(ROUTES.home, choice)
  }

  return <WorkLocationTypes selected={params.selectedWorkLocationType} onChoose={handleChoose} />
}
