import { createNativeStackNavigator } from 'expo-router/native-stack'
import {
  NavigationContainer,
  NavigationIndependentTree,
  type ParamListBase,
} from 'expo-router/react-navigation'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { CATALOGUE_SCREEN_NAME } from './screenName'

const Stack = createNativeStackNavigator<ParamListBase>()

interface ProvidersProps {
  firstLevel?: boolean
}

/** A stack with one screen and a host for sheets: what a story of the screen template needs around it. */
export const Providers = ({ firstLevel = false, children }: PropsWithChildren<ProvidersProps>) => (
  <NavigationIndependentTree>
    <NavigationContainer>
      <ModalProvider>
        <Stack.Navigator screenOptions={headerlessScreenOptions}>
          <Stack.Screen name={firstLevel ? 'Screen1' : CATALOGUE_SCREEN_NAME}>
            {() => <View style={{ flex: 1, justifyContent: 'center' }}>{children}</View>}
          </Stack.Screen>
        </Stack.Navigator>
      </ModalProvider>
    </NavigationContainer>
  </NavigationIndependentTree>
)
