import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { ExpensablesProvider } from './records/ExpensablesProvider'
import { screens } from './screens'

/** The tab with what somebody has spent for the company, and what came of it. */
const Expenses = () => (
  <ExpensablesProvider>
    <FeatureStack screens={screens} />
  </ExpensablesProvider>
)

export default Expenses
