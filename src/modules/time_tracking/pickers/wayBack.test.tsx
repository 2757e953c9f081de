/*
 * Runs a form and its work location picker in a real native stack, to check the round trip between
 * them. Pressing the field opens the picker, and pressing an option there brings the form back
 * with the choice on it. The same steps run for a timesheet entry and for an edit request, which
 * use different routes and pickers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { createNativeStackNavigator } from 'expo-router/native-stack'
import { NavigationContainer } from 'expo-router/react-navigation'

import { ROUTES, type Screens } from '@/core/navigation'
import { ShiftModel } from '@/data/stores/attendance'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { EditRequestModel } from '../records/editRequests'
import { WorkLocationField } from '../components/fields/WorkLocationField'
import EditRequestWorkLocationTypePicker from './EditRequestWorkLocationTypePicker'
import WorkLocationTypePicker from './WorkLocationTypePicker'

const Stack = createNativeStackNavigator<Screens>()

/**
 * Builds a screen component around a fixed record. It is called once for each form, outside
 * rendering, so the component keeps its identity and the navigator doesn't mount it anew.
 */
const formOf = (record: ShiftModel | EditRequestModel) =>
  function Form() {
    return <WorkLocationField shift={record} hasWorkLocation isReadOnly={false} />
  }

jest.spyOn(console, 'warn').mockImplementation(() => {}) // the navigation's own: a request travels as a record

const day = { periodYear: 2024, periodMonth: 3, shiftsDay: 12 }
const entry = new ShiftModel({ id: 7, date: '2024-03-12' })
const request = new EditRequestModel({ id: 8, date: '2024-03-12', approved: null })

/**
 * In both lists the form comes first, which makes it the stack's initial screen.
 */
const screens = {
  'for an entry': [
    <Stack.Screen key="form" name={ROUTES.clockInShiftView} component={formOf(entry)} initialParams={day} />,
    <Stack.Screen
      key="picker"
      name={ROUTES.clockInShiftViewFormWorkLocationTypes}
      component={WorkLocationTypePicker}
    />,
  ],
  'for a request': [
    <Stack.Screen
      key="form"
      name={ROUTES.clockInEditRequestEdit}
      component={formOf(request)}
      initialParams={{ editRequest: request }}
    />,
    <Stack.Screen
      key="picker"
      name={ROUTES.clockInEditRequestWorkLocationTypes}
      component={EditRequestWorkLocationTypePicker}
    />,
  ],
}

test.each(['for an entry', 'for a request'] as const)(
  'where the work was done, %s: the picker ticks what the form says, and the form takes the choice',
  async kind => {
    await render(
      <ModalProvider>
        <NavigationContainer>
          <Stack.Navigator>{screens[kind]}</Stack.Navigator>
        </NavigationContainer>
      </ModalProvider>,
    )
    // Neither record was given a work location type, so "Office" is what the field shows by
    // default here.
    await fireEvent.press(screen.getByRole('button', { name: /Work location.*Office/ }))
    // The form's own button has "Office" in its name too; asking for the selected one singles out
    // the ticked option.
    expect(screen.getByRole('button', { name: /Office/, selected: true })).toBeOnTheScreen()

    await fireEvent.press(screen.getByRole('button', { name: 'Business trip' }))
    // The name has to hold both the field's label and the new choice, which the picker's option
    // alone would not match.
    expect(screen.getByRole('button', { name: /Work location.*Business trip/ })).toBeOnTheScreen()
  },
)
