import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { screens } from './screens'

/** The tab with somebody's own time off. */
const Timeoff = () => <FeatureStack screens={screens} />

export default Timeoff
