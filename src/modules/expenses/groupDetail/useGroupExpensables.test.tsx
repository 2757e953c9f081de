/*
 * Follows the collection that ExpensablesProvider hands out while somebody moves from the list to
 * a group, on to the form and back. Real navigation is used, because the hook under test swaps the
 * collection on focus and on `beforeRemove`. Each step depends on the state that the one before
 * has left.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer, StackActions } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'

import { navigationRef, ROUTES, type Screens } from '@/core/navigation'
import { ExpensableCollection } from '@/data/stores/expenses'

import { ExpensablesProvider, useExpensables } from '../records/ExpensablesProvider'
import { useGroupExpensables } from './useGroupExpensables'

const Stack = createNativeStackNavigator<Screens>()

// The request fills the collection it is called on, as the real hook reads the models and not the
// answer. It has to be a `function`, since an arrow function would have no such `this`.
jest.spyOn(ExpensableCollection.prototype, 'fetch').mockImplementation(function (this: ExpensableCollection) {
  this.set([{ id: 1 }, { id: 2 }])
  return Promise.resolve([])
})

/** What the list and the form work with. */
const Shared = observer(function Shared() {
  // Serves as both list and form, so its text tells which collection is shared at that moment.
  const { expensables } = useExpensables()
  return <Text>Works with {expensables.models.map(({ id }) => id).join(' and ') || 'nothing'}</Text>
})

const Group = observer(function Group() {
  const { expensables } = useGroupExpensables(7)
  return <Text>The group holds {expensables.models.map(({ id }) => id).join(' and ')}</Text>
})

test('what is opened from a group works with its expenses, and one that was taken out joins the month’s', async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <ExpensablesProvider>
        <Stack.Navigator>
          <Stack.Screen name={ROUTES.expensablesScreen} component={Shared} />
          <Stack.Screen name={ROUTES.expensableGroupDetailScreen} component={Group} />
          <Stack.Screen name={ROUTES.expensableFormScreen} component={Shared} />
        </Stack.Navigator>
      </ExpensablesProvider>
    </NavigationContainer>,
  )
  const group = ROUTES.expensableGroupDetailScreen
  await act(() => navigationRef.navigate(group, { groupId: 7 }))
  await act(() => navigationRef.navigate(ROUTES.expensableFormScreen, { expensableId: 2 }))
  expect(screen.getByText('Works with 1 and 2')).toBeOnTheScreen()

  // `merge` keeps the group's id among the params while the removed expense's id is added.
  await act(() =>
    navigationRef.dispatch(StackActions.popTo(group, { removedExpensableId: 2 }, { merge: true })),
  )
  expect(screen.getByText('The group holds 1')).toBeOnTheScreen()

  // Leaving the group gives the month's store back. It holds 2 only because the expense was moved
  // there when it left the group.
  await act(() => navigationRef.goBack())
  expect(screen.getByText('Works with 2')).toBeOnTheScreen()
})
