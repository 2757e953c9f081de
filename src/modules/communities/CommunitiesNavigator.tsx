/*
 * Stands the provider around the whole stack, so that the screens in it share a single one.
 */
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { CommunitiesProvider } from './records/CommunitiesProvider'
import { screens } from './screens'

/** The tab with the company's news. */
const CommunitiesNavigator = () => (
  <CommunitiesProvider>
    <FeatureStack screens={screens} />
  </CommunitiesProvider>
)

export default CommunitiesNavigator
