import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import {
  NavigationContainer,
  NavigationIndependentTree,
  type ParamListBase,
} from 'expo-router/react-navigation'
import { createContext, type PropsWithChildren, type ReactNode, useContext } from 'react'
import { View } from 'react-native'

import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { CATALOGUE_SCREEN_NAME } from './screenName'

const Stack = createNativeStackNavigator<ParamListBase>()
const Tab = createBottomTabNavigator<ParamListBase>()

/** Reaches through the navigators, whose screens are named once and not at each render. */
const StoryContent = createContext<{ first?: ReactNode; next?: ReactNode }>({})

const Filling = ({ children }: PropsWithChildren) => (
  <View style={{ flex: 1, justifyContent: 'center' }}>{children}</View>
)
const First = () => <Filling>{useContext(StoryContent).first}</Filling>
const Next = () => <Filling>{useContext(StoryContent).next}</Filling>

/** The screen that a story's `next` is drawn on. */
export const NEXT_SCREEN_NAME = 'Screen2'

const stackOf = (firstScreenName: string) =>
  function StoryStack() {
    return (
      <Stack.Navigator screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={firstScreenName} component={First} />
        <Stack.Screen name={NEXT_SCREEN_NAME} component={Next} />
      </Stack.Navigator>
    )
  }

const FirstLevelStack = stackOf('Screen1')
const StackedScreen = stackOf(CATALOGUE_SCREEN_NAME)

/** The first screen of a tab tells by its tab navigator that it is one. */
const FirstLevelScreen = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={() => null}>
    <Tab.Screen name="Tab" component={FirstLevelStack} />
  </Tab.Navigator>
)

interface ProvidersProps {
  firstLevel?: boolean
  /** A screen to go on to, by `NEXT_SCREEN_NAME`. */
  next?: ReactNode
}

/** A stack and a host for sheets: what a story of the screen template needs around it. */
export const Providers = ({ firstLevel = false, next, children }: PropsWithChildren<ProvidersProps>) => (
  <StoryContent.Provider value={{ first: children, next }}>
    <NavigationIndependentTree>
      <NavigationContainer>
        <ModalProvider>{firstLevel ? <FirstLevelScreen /> : <StackedScreen />}</ModalProvider>
      </NavigationContainer>
    </NavigationIndependentTree>
  </StoryContent.Provider>
)
