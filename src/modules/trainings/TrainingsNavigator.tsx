import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { screens } from './screens'

/** The tab with the courses that somebody takes. */
const TrainingsNavigator = () => <FeatureStack screens={screens} />

export default TrainingsNavigator
