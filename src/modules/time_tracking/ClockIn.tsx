import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { ClockInProvider } from './records/timesheet'
import { clockInScreens } from './screens'

/** The clock-in tab: the month, and from there each day and each request. */
export const ClockIn = () => (
  <ClockInProvider>
    <FeatureStack screens={clockInScreens} />
  </ClockInProvider>
)
