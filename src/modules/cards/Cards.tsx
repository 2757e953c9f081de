import { createNativeStackNavigator } from 'expo-router/native-stack'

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
