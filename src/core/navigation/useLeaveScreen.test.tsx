/*
 * Checks what a form does when its answer arrives after somebody has moved on. The form hands its
 * callbacks out through a shared variable; each test keeps one, changes the navigation, calls it
 * and compares the names left in the stack. The last test adds a screen laid by a link, whose mark
 * has to outlive the form.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { CommonActions, NavigationContainer } from 'expo-router/react-navigation'
import { useEffect } from 'react'
import { Text } from 'react-native'

import {
  findStack,
  goBackToList,
  layOnTop,
  navigationRef,
  ROUTES,
  type Screens,
  useLeaveForList,
  useLeaveScreen,
  useReplaceScreen,
  useScreenParams,
} from '.'

const Stack = createNativeStackNavigator<Screens>()
const Tab = createBottomTabNavigator<Screens>()
const Nothing = () => null

let answers: Record<'leave' | 'replace' | 'leaveForList', () => void>

function Form({ groupId }: { groupId: number }) {
  const leave = useLeaveScreen()
  const replaceScreen = useReplaceScreen()
  const leaveForList = useLeaveForList(ROUTES.expensablesScreen)
  // Runs after every render, so the variable holds the callbacks of the form drawn last. A test
  // must therefore take its callback before it moves on.
  useEffect(() => {
    answers = { leave, leaveForList, replace: () => replaceScreen(ROUTES.language, undefined) }
  })
  return <Text>Group {groupId}</Text>
}
/** A link to another group opens it in the same place. */
function FormScreen() {
  const { groupId } = useScreenParams(ROUTES.expensableGroupDetailScreen)
  // The route stays the same for another group, but the new key mounts a new form. Callbacks of
  // the old one then find that it is gone and do nothing.
  return <Form key={groupId} groupId={groupId} />
}

const Expenses = () => (
  <Stack.Navigator>
    <Stack.Screen name={ROUTES.expensablesScreen} component={Nothing} />
    <Stack.Screen name={ROUTES.spaces} component={Nothing} />
    <Stack.Screen name={ROUTES.expensableGroupDetailScreen} component={FormScreen} />
    <Stack.Screen name={ROUTES.language} component={Nothing} />
  </Stack.Navigator>
)

const open = <Name extends keyof Screens>(name: Name, params?: Screens[Name]) =>
  act(() => navigationRef.dispatch(CommonActions.navigate(name, params)))

/**
 * Reads the stack by its navigator's name, so it also works while another tab shows.
 */
const readStack = () =>
  findStack(ROUTES.expensablesNavigator)
    ?.routes.map(({ name }) => name)
    .join(' > ')

const renderTabs = () =>
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Tab.Navigator>
        <Tab.Screen name={ROUTES.expensablesNavigator} component={Expenses} />
        <Tab.Screen name={ROUTES.homeTab} component={Nothing} />
      </Tab.Navigator>
    </NavigationContainer>,
  )

const elsewhere = {
  'stays there': () => Promise.resolve(),
  'is in another tab': () => open(ROUTES.homeTab),
  'has opened something over it': () => open(ROUTES.language),
  'has followed a link to another one': () => open(ROUTES.expensableGroupDetailScreen, { groupId: 2 }),
}

const form = 'ExpensablesScreen > Spaces > ExpensableGroupDetailScreen'

// With the form at place 2 and nothing over it, leaving for the list pops two screens, down to
// place 0. With the language screen over it, only the form goes and the other three stay.
test.each<[keyof typeof answers, keyof typeof elsewhere, string]>([
  ['leave', 'stays there', 'ExpensablesScreen > Spaces'],
  ['leave', 'is in another tab', 'ExpensablesScreen > Spaces'],
  ['leave', 'has opened something over it', 'ExpensablesScreen > Spaces > LanguageScreen'],
  ['leave', 'has followed a link to another one', form],
  ['replace', 'is in another tab', 'ExpensablesScreen > Spaces > LanguageScreen'],
  ['replace', 'has followed a link to another one', form],
  ['leaveForList', 'stays there', 'ExpensablesScreen'],
  ['leaveForList', 'is in another tab', 'ExpensablesScreen'],
  ['leaveForList', 'has opened something over it', 'ExpensablesScreen > Spaces > LanguageScreen'],
  ['leaveForList', 'has followed a link to another one', form],
])('after a late answer, "%s" for somebody who %s', async (answer, doing, expected) => {
  await renderTabs()
  await open(ROUTES.spaces)
  await open(ROUTES.expensableGroupDetailScreen, { groupId: 1 })
  expect(screen.getByText('Group 1')).toBeOnTheScreen()
  const late = answers[answer]
  await elsewhere[doing]()
  await act(() => late())
  expect(readStack()).toBe(expected)
})

// The link lays the form at place 2, and the language screen opens at 3. Once the form goes,
// whatever stands at place 2 takes over its path. The way back then aims at place 1, just below
// the mark; without it, it would run on to the list at 0 and close Spaces too.
test.each<keyof typeof answers>(['leave', 'replace'])(
  'after a linked screen’s "%s", the way back to the list still ends at what it lay over',
  async answer => {
    await renderTabs()
    await open(ROUTES.spaces)
    const stack = findStack(ROUTES.expensablesNavigator)
    const link = { name: ROUTES.expensableGroupDetailScreen, params: { groupId: 1 } }
    // The target makes the reset apply to this stack alone, whichever navigator has the focus.
    if (stack) await act(() => navigationRef.dispatch({ ...layOnTop(stack, link), target: stack.key }))
    const late = answers[answer]
    await open(ROUTES.language)
    await act(() => late())
    const left = findStack(ROUTES.expensablesNavigator)
    if (left)
      await act(() =>
        navigationRef.dispatch({ ...goBackToList(left, ROUTES.expensablesScreen), target: left.key }),
      )
    expect(readStack()).toBe('ExpensablesScreen > Spaces')
  },
)
