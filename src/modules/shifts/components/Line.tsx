/*
 * Draws the coloured bar beside a shift and, for a swap, lays stripes over it. The colour comes
 * from getColor, where a conflict in the stats outranks the shift's own colour.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import type { PlannedShiftModel } from '@/data/stores/planning'
import { borderRadius, dimensions } from '@/orlim/foundations/classicTheme'

import type { StatsCollection } from '../records/StatsCollection'
import { getColor } from './shiftsColors'
import { Stripes } from './Stripes'

interface LineProps {
  shift: PlannedShiftModel
  stats: StatsCollection
  dashed: boolean
}

/** The bar in the shift's colour, as high as what stands beside it. */
export const Line = observer(function Line({ shift, stats, dashed }: LineProps) {
  // Stretching overrides the centring of the row around it. The stripes are wider than the bar, so
  // overflow has to stay hidden.
  return (
    <View
      style={{
        alignSelf: 'stretch',
        overflow: 'hidden',
        width: dimensions.s6,
        borderRadius: borderRadius.abs08,
        backgroundColor: getColor(shift, stats),
      }}
    >
      {dashed && <Stripes />}
    </View>
  )
})
