import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { screens } from './screens'

/** The inbox, and the screens on which its questions are answered. */
const Inbox = () => <FeatureStack screens={screens} />

export default Inbox
