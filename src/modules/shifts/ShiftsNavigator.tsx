import { useIsPortrait } from '@/core/hooks'
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { ShiftDetailsProvider } from './details/ShiftDetailsProvider'
import { screens } from './screens'

/** The tab with the week's planned shifts, and the way from there to a swap. */
export default function ShiftsNavigator() {
  const isPortrait = useIsPortrait()
  return (
    <ShiftDetailsProvider>
      <FeatureStack screens={screens} hidesTabBar={!isPortrait} />
    </ShiftDetailsProvider>
  )
}
