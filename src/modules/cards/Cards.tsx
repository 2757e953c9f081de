import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { FeatureStack } from '@/orlim/templates/FeatureStack'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { cardWallet } from '@/platform/cardWallet'

import { CardsProvider } from './records/CardsProvider'
import { readPublishableKey } from './records/publishableKey'
import { screens } from './screens'

/** The tab with the company's cards that somebody carries. */
export default function Cards() {
  const { t } = useTranslation()
  const { data: key, loading, retry } = useAsyncData(readPublishableKey, [])

  if (key === undefined) {
    return (
      <ScreenProvider title={t('common.cards')}>
        <Screen loading={loading}>
          <LoadFailure icon="wallet" onRetry={retry} />
        </Screen>
      </ScreenProvider>
    )
  }
  if (!key) throw new Error('Unable to fetch Stripe API key')
  return (
    <cardWallet.Provider publishableKey={key}>
      <CardsProvider>
        <FeatureStack screens={screens} />
      </CardsProvider>
    </cardWallet.Provider>
  )
}
