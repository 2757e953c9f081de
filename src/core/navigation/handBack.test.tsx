/*
 * Runs a real stack with a form, a screen between and a picker, and follows a choice from
 * useHandBack in the picker to useHandedBack in the form. The form lists all it took, so a choice
 * lost or taken twice shows in its text. The steps build on each other and must keep their order.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer, StackActions } from 'expo-router/react-navigation'
import { useState } from 'react'
import { Button, Text } from 'react-native'

import { navigationRef, ROUTES, type Screens, useHandBack, useHandedBack, useScreenParams } from '.'

const Stack = createNativeStackNavigator<Screens>()

/**
 * Keeps an answer of the picker for when it has been left or covered; each press replaces it.
 */
let answerLate = () => {}

function Form() {
  const [taken, setTaken] = useState<string[]>([])
  const { username } = useScreenParams(ROUTES.mfaLoginScreen)
  useHandedBack(ROUTES.mfaLoginScreen, 'session', choice => setTaken(before => [...before, choice]))
  return (
    <Text>
      {username}: {taken.join(', ')}
    </Text>
  )
}

const Between = () => null

function Picker() {
  const handBack = useHandBack()
  const handlePress = () => {
    handBack(ROUTES.mfaLoginScreen, { session: 'blue' })
    answerLate = () => handBack(ROUTES.mfaLoginScreen, { session: 'red' })
  }
  const handleWait = () => {
    answerLate = () => handBack(ROUTES.mfaLoginScreen, { session: 'red' })
  }
  return (
    <>
      <Button title="Pick" onPress={handlePress} />
      <Button title="Wait" onPress={handleWait} />
    </>
  )
}

const press = async (name: RegExp) => {
  await act(() => navigationRef.navigate(ROUTES.language))
  await act(() => navigationRef.navigate(ROUTES.samlLoginScreen))
  await fireEvent.press(screen.getByRole('button', { name }))
}
const pick = () => press(/pick/i)

test('a choice goes to the form that asked, over all that lies between, and is taken once', async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.mfaLoginScreen} component={Form} initialParams={{ username: 'Ana' }} />
        <Stack.Screen name={ROUTES.language} component={Between} />
        <Stack.Screen name={ROUTES.samlLoginScreen} component={Picker} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await pick()
  // "Ana" is still there because the choice is merged into the form's parameters instead of
  // replacing them.
  expect(screen.getByText('Ana: blue')).toBeOnTheScreen()

  // The picker has left the stack by now, so its "red" must change nothing.
  await act(() => answerLate())
  expect(screen.getByText('Ana: blue')).toBeOnTheScreen()

  // This works because the parameter was reset to undefined after the first time; "blue" after
  // "blue" would otherwise be no change, and the effect would not run.
  await pick() // the same choice again is a new one
  expect(screen.getByText('Ana: blue, blue')).toBeOnTheScreen()

  await press(/wait/i)
  // Covers the picker while it is still open. Without the check for being on top, its answer would
  // take the person back to the form.
  await act(() => navigationRef.dispatch(StackActions.push(ROUTES.language)))
  await act(() => answerLate()) // whoever has gone on from the picker stays there
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.language)
})
