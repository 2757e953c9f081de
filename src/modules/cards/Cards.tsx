import type { ReactElement } from 'react'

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

  if (key !== undefined && !key) throw new Error('Unable to fetch Stripe API key')
  // In the stack, and not in its place: the header stays as it is when the cards come.
  const renderScreen = (screen: ReactElement) =>
    key ? (
      screen
    ) : (
      <ScreenProvider title={t('common.cards')}>
        <Screen loading={loading}>
          <LoadFailure icon="wallet" onRetry={retry} />
        </Screen>
      </ScreenProvider>
    )
  return (
    <cardWallet.Provider publishableKey={key ?? ''}>
      <CardsProvider>
        <FeatureStack screens={screens} renderScreen={renderScreen} />
      </CardsProvider>
    </cardWallet.Provider>
  )
}
