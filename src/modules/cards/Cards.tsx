import { createNativeStackNavigator } from 'expo-router/native-stack'
import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { cardWallet } from '@/platform/cardWallet'

import { CardsProvider } from './records/CardsProvider'
import { readPublishableKey } from './records/publishableKey'
import { CardDetails, CardList, CardPin, CardSpendingControls } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the company's cards that somebody carries. */
export default function Cards() {
  const { t } = useTranslation()
  const [attempt, setAttempt] = useState(0)
  const [answer, setAnswer] = useState<{ key: string | null }>() // none after a failure
  const { loading } = useAsyncData(
    async isLatest => {
      const key = await readPublishableKey().catch(() => undefined)
      if (isLatest()) setAnswer(key === undefined ? undefined : { key })
    },
    [attempt],
  )

  if (loading || !answer) {
    return (
      <ScreenProvider title={t('common.cards')}>
        <Screen loading={loading}>
          <LoadFailure icon="wallet" onRetry={() => setAttempt(attempt + 1)} />
        </Screen>
      </ScreenProvider>
    )
  }
  if (!answer.key) throw new Error('Unable to fetch Stripe API key')
  return (
    <cardWallet.Provider publishableKey={answer.key}>
      <CardsProvider>
        <Stack.Navigator initialRouteName={ROUTES.cardListScreen} screenOptions={headerlessScreenOptions}>
          <Stack.Screen name={ROUTES.cardListScreen} component={CardList} />
          <Stack.Screen
            name={ROUTES.cardDetailsScreen}
            component={CardDetails}
            options={({ route }) => ({ animation: route.params.disableAnimation ? 'none' : 'default' })}
          />
          <Stack.Screen name={ROUTES.cardSpendingControls} component={CardSpendingControls} />
          <Stack.Screen name={ROUTES.cardPin} component={CardPin} />
        </Stack.Navigator>
      </CardsProvider>
    </cardWallet.Provider>
  )
}
