/*
 * Hands the module's screens to a feature stack and exports the result.
 */
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { screens } from './screens'

/** The settings' tab. */
const Settings = () => <FeatureStack screens={screens} />

export default Settings
