import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import {
  NavigationContainer,
  NavigationIndependentTree,
  type ParamListBase,
} from 'expo-router/react-navigation'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { CATALOGUE_SCREEN_NAME } from './screenName'

const Stack = createNativeStackNavigator<ParamListBase>()

interface ProvidersProps {
  firstLevel?: boolean
}

/** A stack with one screen and a host for sheets: what a story of the screen template needs around it. */
export const Providers = ({ firstLevel = false, children }: PropsWithChildren<ProvidersProps>) => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <NavigationIndependentTree>
      <NavigationContainer>
        <BottomSheetModalProvider>
          <Stack.Navigator screenOptions={headerlessScreenOptions}>
            <Stack.Screen name={firstLevel ? 'Screen1' : CATALOGUE_SCREEN_NAME}>
              {() => <View style={{ flex: 1, justifyContent: 'center' }}>{children}</View>}
            </Stack.Screen>
          </Stack.Navigator>
        </BottomSheetModalProvider>
      </NavigationContainer>
    </NavigationIndependentTree>
  </GestureHandlerRootView>
)
