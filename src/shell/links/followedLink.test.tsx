/*
 * Builds a small set of nested navigators, follows links through openLink and compares the
 * navigation state as text. The links run one after another in the same mounted tree, so each
 * expectation depends on the screens that the earlier links left open.
 */
import { act, render } from '@testing-library/react-native'
import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer } from 'expo-router/react-navigation'

import { bottomNavigatorStore, navigationRef, ROUTES, type Screens, type TabItem } from '@/core/navigation'

import { openLink } from './openLink'

const Stack = createNativeStackNavigator<Screens>()
const Tab = createBottomTabNavigator<Screens>()
const Nothing = () => null

/**
 * Names and nesting have to match the chains in linkTable, as openLink finds its way through the
 * state by them.
 */
const Tasks = () => (
  <Stack.Navigator>
    <Stack.Screen name={ROUTES.tasksListScreen} component={Nothing} />
    <Stack.Screen name={ROUTES.taskDetailScreen} component={Nothing} />
  </Stack.Navigator>
)
const Inbox = () => (
  <Stack.Navigator>
    <Stack.Screen name={ROUTES.inboxList} component={Nothing} />
    <Stack.Screen name={ROUTES.surveyScreen} component={Nothing} />
  </Stack.Navigator>
)
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name={ROUTES.homeTab} component={Nothing} />
    <Tab.Screen name={ROUTES.tasksTab} component={Tasks} />
  </Tab.Navigator>
)
const SignedIn = () => (
  <Stack.Navigator>
    <Stack.Screen name={ROUTES.bottomNavigatorScreen} component={Tabs} />
    <Stack.Screen name={ROUTES.inbox} component={Inbox} />
  </Stack.Navigator>
)

type State = ReturnType<typeof navigationRef.getRootState> | undefined

/** The open screens, one behind the other, with those inside them in brackets; of the tabs only the one in front. */
function describe(state: State): string {
  // A tab state lists its tabs side by side, so just the one at `index` is in front; the routes of
  // a stack lie over each other.
  const routes = state?.type === 'tab' ? [state.routes[state.index]] : state?.routes
  return (routes ?? [])
    .map(route => (route?.state ? `${route.name}(${describe(route.state as State)})` : route?.name))
    .join(' ')
}

/**
 * Each link has its own `act`, so its navigation settles before the next one. The replacements cut
 * off the outermost screen's name and its pair of brackets.
 */
const follow = async (...paths: string[]) => {
  for (const path of paths) await act(async () => openLink(`quorvelle://${path}`))
  return describe(navigationRef.getRootState())
    .replace(/^.*?\(/, '')
    .slice(0, -1)
}

test('links lie over each other in their stack, and over the tabs only what belongs there', async () => {
  // openLink gives up on a link into the tabs when the store has no tab that is named in the
  // chain.
  bottomNavigatorStore().setTabs([{ id: 'tasks', name: ROUTES.tasksTab } as TabItem])
  await render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.authLoadingScreen} component={SignedIn} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const tabs = (inside: string) => `BottomNavigatorScreen(TasksTab(${inside}))`
  expect(await follow('tasks/1/a/b')).toBe(tabs('TasksListScreen TaskDetailScreen'))
  expect(await follow('tasks/2/a/b')).toBe(tabs('TasksListScreen TaskDetailScreen TaskDetailScreen'))
  // Task 1 still lies below task 2, so the stack goes back to it instead of adding a third detail
  // screen.
  expect(await follow('tasks/1/c/d')).toBe(tabs('TasksListScreen TaskDetailScreen'))
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ id: '1', type: 'a', task_identifier: 'b' })
  expect(await follow('inbox')).toMatch(/ Inbox\(InboxList\)$/)
  // The inbox lay over the tabs and must be gone, or the text wouldn't end in the tasks list. The
  // space before that name demands that the list lies on top of other screens.
  expect(await follow('tasks')).toMatch(/^BottomNavigatorScreen\(.* TasksListScreen\)\)$/)
})
