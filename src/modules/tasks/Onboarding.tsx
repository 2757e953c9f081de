import { useOnReturn } from '@/core/hooks'
import { FeatureStack } from '@/orlim/templates/FeatureStack'

import { OpenFirstTaskProvider, refreshOnboarding } from './records'
import { onboardingScreens } from './screens'

/** What somebody who joins has to do: a tab for whoever is being welcomed, and a screen of the home tab for the others. */
export default function Onboarding() {
  useOnReturn(refreshOnboarding) // colleagues and the company's process go on meanwhile
  return (
    <OpenFirstTaskProvider>
      <FeatureStack screens={onboardingScreens} />
    </OpenFirstTaskProvider>
  )
}
