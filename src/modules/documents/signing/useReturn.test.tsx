/*
 * Checks where each origin leads after signing, in real navigators instead of mocks. A stack holds
 * the tabs, the inbox and the signing page, and the documents tab holds a stack of its own. Each
 * case opens the same screens in the same order, presses the button and compares the names that
 * remain open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer } from 'expo-router/react-navigation'
import { Button } from 'react-native'

import { navigationRef, ROUTES, type Screens } from '@/core/navigation'

import type { CallbackOrigin } from '../records/callbackOrigin'
import { useReturn } from './useReturn'

const Stack = createNativeStackNavigator<Screens>()
const Tab = createBottomTabNavigator<Screens>()
const Nothing = () => null

/**
 * Starts on the list, with the preview above it, so the folder case has an inner screen to close.
 */
const Documents = () => (
  <Stack.Navigator>
    <Stack.Screen name={ROUTES.documentsScreen} component={Nothing} />
    <Stack.Screen name={ROUTES.documentPreview} component={Nothing} />
  </Stack.Navigator>
)
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name={ROUTES.homeTab} component={Nothing} />
    <Tab.Screen name={ROUTES.documentsNavigator} component={Documents} />
  </Tab.Navigator>
)

/**
 * Set by each case before it renders; the button reads it when pressed.
 */
let origin: CallbackOrigin
function SigningPage() {
  const returnTo = useReturn()
  return <Button title="Signed" onPress={() => returnTo(origin)} />
}

/** The names of the open screens, the inner ones behind a slash. */
function readStack() {
  // For example, a root route with the documents tab chosen and two screens in that tab gives
  // "BottomNavigatorScreen/DocumentsScreen/DocumentPreview", while a route without nested state
  // gives its bare name.
  const { routes } = navigationRef.getRootState()
  return routes.map(({ name, state }) => {
    const tab = state?.routes[state.index ?? 0]
    return [name, ...(tab?.state?.routes ?? []).map(route => route.name)].join('/')
  })
}

// The first two cases expect the same result because the inbox lies directly below the signing
// page: one step back and a return to the inbox meet there. Only the folder case closes the inbox
// and the preview as well.
test.each<[CallbackOrigin, string[]]>([
  ['go_back', ['BottomNavigatorScreen/DocumentsScreen/DocumentPreview', 'Inbox']],
  ['inbox', ['BottomNavigatorScreen/DocumentsScreen/DocumentPreview', 'Inbox']],
  ['folder', ['BottomNavigatorScreen/DocumentsScreen']],
])('after signing, "%s" leads to %j', async (callbackOrigin, expected) => {
  origin = callbackOrigin
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.bottomNavigatorScreen} component={Tabs} />
        <Stack.Screen name={ROUTES.inbox} component={Nothing} />
        <Stack.Screen name={ROUTES.esignatureSignDocument} component={SigningPage} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const preview = { documentId: 1, documentName: 'Contract', space: 'employee_my_documents' } as const
  const page = { remoteUrl: 'https://sign.test', callBackOrigin: callbackOrigin }
  // Each step is awaited in its own act, so a navigator is mounted before the next step looks for
  // a screen inside it.
  await act(() => navigationRef.navigate(ROUTES.documentsNavigator, { screen: ROUTES.documentsScreen }))
  await act(() => navigationRef.navigate(ROUTES.documentPreview, preview))
  await act(() => navigationRef.navigate(ROUTES.inbox))
  await act(() => navigationRef.navigate(ROUTES.esignatureSignDocument, page))
  await fireEvent.press(screen.getByRole('button', { name: /signed/i }))
  expect(readStack()).toEqual(expected)
})
