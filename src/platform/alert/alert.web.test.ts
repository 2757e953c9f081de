/*
 * Checks the browser's queue through `pendingAlerts`, without anything being drawn. Both tests
 * share the one queue of the imported module, so each has to leave it empty for the other.
 */
import { cancelQuestions, pendingAlerts, showAlert } from './index.web'

test('a followed link cancels questions, and leaves what people are only told', () => {
  const [cancelled, done, left] = [jest.fn(), jest.fn(), jest.fn()]
  const question = { text: 'Delete', onPress: done }
  showAlert('Delete the group?', undefined, [
    question,
    { text: 'Cancel', style: 'cancel', onPress: cancelled },
  ])
  showAlert('No connection')
  showAlert('Save?', undefined, [{ text: 'Leave unsaved', style: 'cancel', isChoice: true, onPress: left }])
  cancelQuestions()
  expect(pendingAlerts.getCurrent()?.title).toBe('No connection')
  pendingAlerts.answer({ text: 'OK' })
  expect(pendingAlerts.getCurrent()).toBeUndefined()
  // "Cancel" ran once, as if pressed. "Leave unsaved" is a cancel button too, so its question
  // went, but `isChoice` kept its action from running.
  expect([cancelled, done, left].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0])
})

test('alerts wait for each other, and one that an answer raises comes last', () => {
  let drawn: string | undefined
  const end = pendingAlerts.subscribe(() => (drawn = pendingAlerts.getCurrent()?.title))
  const press = () => {
    const button = pendingAlerts.getCurrent()?.buttons[0]
    if (button) pendingAlerts.answer(button)
  }

  // The answered alert leaves the queue before its action runs, so "Thanks" lines up behind "No
  // connection".
  showAlert('Update?', undefined, [{ text: 'Yes', onPress: () => showAlert('Thanks') }])
  showAlert('No connection')
  press()
  expect(pendingAlerts.getCurrent()).toMatchObject({ title: 'No connection', buttons: [{ text: 'OK' }] })
  press()
  expect(drawn).toBe('Thanks')
  press()
  expect(drawn).toBeUndefined()
  end()
})
