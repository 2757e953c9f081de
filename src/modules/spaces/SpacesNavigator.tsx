import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { SpacesFilterProvider } from './records/SpacesFilterProvider'
import { screens } from './screens'

/** The tab with somebody's desks, rooms and parking places, and the way to the next one. */
const SpacesNavigator = () => (
  <SpacesFilterProvider>
    <FeatureStack screens={screens} />
  </SpacesFilterProvider>
)

export default SpacesNavigator
