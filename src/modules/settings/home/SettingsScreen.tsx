/*
 * Frames the settings content with a title and logs the page view. The feature
 * `dev_mobile_contracts` decides which of two titles it has; what stands below comes from
 * `Content`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Content } from './Content'

/** Where people make the app theirs, and where they leave it. */
export default observer(function SettingsScreen() {
  const { t } = useTranslation()
  // The empty list makes it one view per mount, not per render. `void` keeps the effect from
  // returning what `log` gives, which React would take for a cleanup.
  useEffect(() => void log(logEvents.pageView.settings), [])
  return (
    <ScreenProvider
      removeSpacing
      title={t(hasFeature('dev_mobile_contracts') ? 'common.profile' : 'common.settings')}
    >
      <Screen isWhite>
        <Content />
      </Screen>
    </ScreenProvider>
  )
})
