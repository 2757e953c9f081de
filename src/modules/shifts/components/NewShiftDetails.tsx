import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import type { PlannedShiftModel } from '@/data/stores/planning'
import { DayIcon } from '@/orlim/cards/DayIcon'

import { StatsCollection } from '../records/StatsCollection'
import { ShiftContent } from './ShiftContent'

interface NewShiftDetailsProps {
  shift: PlannedShiftModel
  hideIcons?: boolean
  dashed?: boolean
}

/** Here a shift is spoken of, not planned: what it collides with doesn't matter. */
const noConflicts = new StatsCollection()

/** A shift with its day, where it stands by itself. */
export const NewShiftDetails = observer(function NewShiftDetails({
  shift,
  hideIcons = false,
  dashed,
}: NewShiftDetailsProps) {
  return (
    <View
      style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', width: '100%' }}
    >
      <ShiftContent shift={shift} stats={noConflicts} hideIcons={hideIcons} hideEllipsis dashed={dashed} />
      <DayIcon date={shift.localStartAt} size="medium_with_borders" />
    </View>
  )
})
