import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { DocumentsProvider } from './records/DocumentsProvider'
import { screens } from './screens'

interface DocumentsProps {
  /** Who is just being welcomed has no tabs yet. */
  fromWelcomeSpace?: boolean
}

/** The tab with somebody's own papers and those of the company. */
const Documents = ({ fromWelcomeSpace }: DocumentsProps) => (
  <DocumentsProvider>
    <FeatureStack screens={screens} hidesTabBar={fromWelcomeSpace} />
  </DocumentsProvider>
)

export default Documents
