import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { CardsProvider } from './records/CardsProvider'
import { CardDetails, CardList, CardSpendingControls } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the company's cards that somebody carries. */
export default function Cards() {
  return (
    <CardsProvider>
      <Stack.Navigator initialRouteName={ROUTES.cardListScreen} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.cardListScreen} component={CardList} />
        <Stack.Screen
          name={ROUTES.cardDetailsScreen}
          component={CardDetails}
          options={({ route }) => ({ animation: route.params.disableAnimation ? 'none' : 'default' })}
        />
        <Stack.Screen name={ROUTES.cardSpendingControls} component={CardSpendingControls} />
      </Stack.Navigator>
    </CardsProvider>
  )
}
