import { useOnReturn } from '@/core/hooks'
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { OpenFirstTaskProvider, refreshTaskLists } from './records'
import { tasksTabScreens } from './screens'

/** The tab with what somebody has to do. */
export default function Tasks() {
  // A tab stays mounted, and colleagues finish tasks too. Who comes back from a task finds the list as it was left.
  useOnReturn(refreshTaskLists)
  return (
    <OpenFirstTaskProvider>
      <FeatureStack screens={tasksTabScreens} />
    </OpenFirstTaskProvider>
  )
}
