/*
 * Runs useLink inside a real stack navigator with fake timers, to see when a link leads on to its
 * post. Both halves follow the same link, so the second one also shows that the id was cleared
 * after the first.
 */
import { act, render } from '@testing-library/react-native'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer } from 'expo-router/react-navigation'

import { navigationRef, ROUTES, type Screens } from '@/core/navigation'

import { useLink } from './useLink'

const Stack = createNativeStackNavigator<Screens>()

function Feed() {
  useLink()
  return null
}
const Elsewhere = () => null

jest.useFakeTimers()

test('a link opens its post after a moment, and never for somebody who has gone elsewhere before', async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.communities} component={Feed} />
        <Stack.Screen name={ROUTES.inbox} component={Elsewhere} />
        <Stack.Screen name={ROUTES.postShow} component={Elsewhere} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time))
  const followLink = () => act(async () => navigationRef.navigate(ROUTES.communities, { id: '7' }))

  // Leaves after 500 of the 1000 milliseconds. The blur stops the timer and clears the id, so
  // coming back an hour later starts no new pause.
  await followLink()
  await wait(500)
  await act(async () => navigationRef.navigate(ROUTES.inbox))
  await wait(3_600_000)
  await act(async () => navigationRef.goBack())
  await wait(2000)
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: ROUTES.communities })

  // This time the full pause passes. The id went in as the text '7' and arrives as the number 7.
  await followLink()
  await wait(1000)
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: ROUTES.postShow, params: { id: 7 } })
})
