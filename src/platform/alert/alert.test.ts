/*
 * Checks the alert queue where the system draws, with `Alert.alert` replaced by a mock that
 * records each drawing. `press` answers the latest drawing by its first button, and `setAppState`
 * plays the app's way to the back and front. The queue lives in the imported module and outlasts a
 * test, so each test presses until nothing is open.
 */
import { Alert, AppState, type AppStateStatus } from 'react-native'

import { cancelQuestions, holdAlerts, showAlert, showAlertAtOnce } from '.'

const system = jest.mocked(AppState)
const drawn = jest.spyOn(Alert, 'alert').mockImplementation(() => {})
const titles = () => drawn.mock.calls.map(([title]) => title)
const press = () => drawn.mock.lastCall?.[2]?.[0]?.onPress?.()

function setAppState(state: AppStateStatus) {
  // Set before the listeners run, because the queue reads the current state again before it draws.
  system.currentState = state
  system.addEventListener.mock.calls.forEach(([, listener]) => listener(state))
}

// Only the drawings are cleared: `setAppState` finds the queue's listener among the recorded
// `addEventListener` calls, made once on import.
beforeEach(() => drawn.mockClear())

test('alerts that are held come one after another once they are let go, others at once', () => {
  const letGo = holdAlerts()
  showAlert('Not saved')
  showAlertAtOnce('End demo?')
  showAlert('Update?')
  expect(titles()).toEqual(['End demo?'])
  press()
  letGo()
  expect(titles()).toEqual(['End demo?', 'Not saved'])
  press()
  press()
  expect(titles()).toEqual(['End demo?', 'Not saved', 'Update?'])
})

test('what comes behind another app waits until people are back, and what was open is still there', () => {
  const answered = jest.fn()
  showAlert('Delete?', undefined, [{ text: 'Delete', onPress: answered }])
  const closeFirst = drawn.mock.lastCall?.[3]?.onDismiss
  setAppState('background')
  showAlert('Not saved')
  expect(titles()).toEqual(['Delete?'])
  setAppState('active')
  // This belongs to the first drawing, which the second has replaced, so it neither answers the
  // question nor moves the queue on.
  closeFirst?.() // the system closes it for the one that takes its place
  expect(titles()).toEqual(['Delete?', 'Delete?'])
  press()
  expect(answered).toHaveBeenCalledTimes(1)
  expect(titles()).toEqual(['Delete?', 'Delete?', 'Not saved'])
  press()
})

test('a question stays closed that a link has closed on the way back to the app, and the next alert comes', async () => {
  const cancelled = jest.fn()
  showAlert('Delete?', undefined, [{ text: 'Cancel', style: 'cancel', onPress: cancelled }])
  setAppState('background')
  showAlert('Not saved')
  cancelQuestions()
  setAppState('active')
  // The next alert is drawn in a promise callback once the open one is closed; this lets it run.
  await Promise.resolve()
  expect(cancelled).toHaveBeenCalledTimes(1)
  expect(titles()).toEqual(['Delete?', 'Not saved'])
  press()
})

test('a title that the system would cut is told whole, before what else there is to say', () => {
  // 65 characters, above the limit of 45, so it moves into the message.
  const long = 'All your company data will be deleted, and you will be signed out'
  showAlert(long)
  showAlert(long, 'This can’t be undone')
  press()
  press()
  expect(drawn.mock.calls.map(([title, message]) => [title, message])).toEqual([
    ['Quorvelle', long],
    ['Quorvelle', `${long}\n\nThis can’t be undone`],
  ])
})
