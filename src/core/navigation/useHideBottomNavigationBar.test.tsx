import { act, render, screen } from '@testing-library/react-native'
import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { CommonActions, NavigationContainer } from 'expo-router/react-navigation'
import { Text } from 'react-native'

import { navigationRef, nonTabScreenStore, useHideBottomNavigationBar } from '.'

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()
const Nothing = () => null

function TasksTab() {
  useHideBottomNavigationBar(['TaskDetail'])
  return (
    <Stack.Navigator>
      <Stack.Screen name="TasksList" component={Nothing} />
      <Stack.Screen name="TaskDetail" component={Nothing} />
    </Stack.Navigator>
  )
}

/**
 * Puts the same stack one level deeper, so that the hook has to climb past this stack to find the
 * tabs.
 */
const HomeTab = () => (
  <Stack.Navigator>
    <Stack.Screen name="Home" component={Nothing} />
    <Stack.Screen name="Onboarding" component={TasksTab} />
  </Stack.Navigator>
)

test.each([
  ['', 'TasksTab', TasksTab, { screen: 'TaskDetail' }],
  [
    ' of a stack in a tab’s stack',
    'HomeTab',
    HomeTab,
    { screen: 'Onboarding', params: { screen: 'TaskDetail' } },
  ],
])(
  'the tab bar leaves with a screen%s that shows without it, and comes back',
  async (_where, name, component, target) => {
    await render(
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator
          tabBar={({ state, descriptors }) => {
            const focused = state.routes[state.index]
            // Without a style, JSON.stringify gives undefined and nothing is drawn after "bar",
            // which is the text expected once the bar is back.
            return <Text>bar {JSON.stringify(focused && descriptors[focused.key]?.options.tabBarStyle)}</Text>
          }}
        >
          <Tabs.Screen name={name} component={component} />
        </Tabs.Navigator>
      </NavigationContainer>,
    )
    expect(nonTabScreenStore().isBottomBarShown).toBe(true)

    await act(() => navigationRef.dispatch(CommonActions.navigate(name, target)))
    expect(screen.getByText('bar {"display":"none"}')).toBeOnTheScreen()
    expect(nonTabScreenStore().isBottomBarShown).toBe(false)

    // Both answers have to be undone, the option and the store's flag.
    await act(() => navigationRef.goBack())
    expect(screen.getByText('bar')).toBeOnTheScreen()
    expect(nonTabScreenStore().isBottomBarShown).toBe(true)
  },
)
