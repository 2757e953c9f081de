/*
 * Renders the employee page against one sandbox that the tests share, and checks what different
 * viewers see of a colleague, what stands in for absent facts, and where an unknown person leads.
 * Each test signs in first, then opens the page, and waits for a text to appear before it asserts
 * anything else.
 */
import { render, screen, waitFor } from '@testing-library/react-native'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer, type ParamListBase } from 'expo-router/react-navigation'
import { Text } from 'react-native'

import { initializeI18n } from '@/core/i18n'
import { ROUTES } from '@/core/navigation'
import { GraphQLProvider } from '@/data/graphql'
import { employeeStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { createSandbox, type Sandbox } from '~/sandbox'
import { people } from '~/sandbox/domains/people/state'

import EmployeeShow from './EmployeeShow'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

const Stack = createNativeStackNavigator<ParamListBase>()
const List = () => <Text>The list</Text>

/**
 * The page starts at index 1 with the list beneath it, so there is something to go back to. With
 * the page alone, leaving would go through the router's replace and "The list" would not appear.
 */
const open = (params: object) =>
  render(
    <GraphQLProvider>
      <ModalProvider>
        <NavigationContainer
          initialState={{ index: 1, routes: [{ name: 'List' }, { name: ROUTES.employeeShow, params }] }}
        >
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="List" component={List} />
            <Stack.Screen name={ROUTES.employeeShow} component={EmployeeShow} />
          </Stack.Navigator>
        </NavigationContainer>
      </ModalProvider>
    </GraphQLProvider>,
  )

/**
 * Throws instead of returning undefined, so that changed seeds are reported as such and not as a
 * puzzling failure later in a test.
 */
const find = (person: string) => {
  const employee = people(sandbox.platform).findByKey(person)
  if (!employee) throw new Error('The seeds have changed')
  return employee
}

const personal = ['General information', 'Preferred name', 'Date of birth', 'Phone number', 'Custom fields']
const apron = 'M' // chosen as 2

test.each([
  ['manager', [...personal, apron, 'Email', 'Manager', 'Teams']],
  ['employee', ['Email', 'Manager', 'Teams']],
  ['outsider', ['Manager', 'Teams']],
])('%s sees of a colleague what they may see', async (viewer, expected) => {
  await signInAs(sandbox.url, viewer)
  await open({ accessId: find('settled').access_id })
  // The workplace row depends on no right, so its title tells for each viewer that the page has
  // loaded.
  await screen.findByText('Workplace')
  // The filter keeps the order of this list, so the expected texts must follow it too. queryByText
  // throws when a text occurs twice, so each has to be unique on the page.
  const shown = [...personal, apron, 'Email', 'Manager', 'Teams'].filter(text => screen.queryByText(text))
  expect(shown).toEqual(expected)
})

test('of somebody who belongs nowhere, nothing is made up', async () => {
  await signInAs(sandbox.url, 'manager')
  await open({ employeeId: String(find('outsider').id) }) // as an address says it
  await screen.findByText('Workplace')
  expect(screen.getAllByText('-')).toHaveLength(3) // preferred name, phone number, workplace
  expect(screen.getByText('–')).toBeOnTheScreen() // manager
  expect(screen.queryByText('Teams')).toBeNull()
})

test('who can’t be found leads back, and leaves nobody behind', async () => {
  await signInAs(sandbox.url, 'manager')
  await open({ employeeId: 99 })
  await waitFor(() => expect(screen.getByText('The list')).toBeOnTheScreen())
  // The signed-in manager is the one record left: looking for 99 must not leave an empty employee
  // in the store.
  expect(employeeStore().models.map(({ id }) => id)).toEqual([find('manager').id])
})
