import { createNativeStackNavigator } from 'expo-router/native-stack'
import { untracked } from 'mobx'
import type { ReactElement } from 'react'

import {
  type ScreenName,
  type Screens,
  type ScreenTable,
  useHideBottomNavigationBar,
} from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

const Stack = createNativeStackNavigator<Screens>()

const namesOf = (screens: ScreenTable) => Object.keys(screens) as ScreenName[]

function drawScreen<Name extends ScreenName>(name: Name, screens: ScreenTable) {
  const screen = screens[name]
  if (!screen) return null
  const { component, getInitialParams, getOptions } = screen
  return (
    <Stack.Screen
      key={name}
      name={name}
      component={component}
      // Whoever draws the stack doesn't follow what they are read from: later they would reach no screen.
      initialParams={getInitialParams && untracked(getInitialParams)}
      options={getOptions && (({ route }) => getOptions(route.params as Screens[Name]))}
    />
  )
}

interface FeatureStackProps {
  screens: ScreenTable
  /** Whatever the table says: the feature has the whole phone. */
  hidesTabBar?: boolean
  /** Draws each screen, or something in its place. */
  renderScreen?: (screen: ReactElement) => ReactElement
}

/** The screens of a feature, one over the other, and the tab bar below those that leave room for it. */
export function FeatureStack({ screens, hidesTabBar = false, renderScreen }: FeatureStackProps) {
  useHideBottomNavigationBar(namesOf(screens).filter(name => hidesTabBar || screens[name]?.hidesTabBar))
  return (
    <Stack.Navigator
      screenOptions={headerlessScreenOptions}
      screenLayout={renderScreen && (({ children }) => renderScreen(children))}
    >
      {namesOf(screens).map(name => drawScreen(name, screens))}
    </Stack.Navigator>
  )
}
