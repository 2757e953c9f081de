import { pendingAlerts, showAlert } from './index.web'

test('alerts wait for each other, and one that an answer raises comes last', () => {
  let drawn: string | undefined
  const end = pendingAlerts.subscribe(() => (drawn = pendingAlerts.getCurrent()?.title))
  const press = () => {
    const button = pendingAlerts.getCurrent()?.buttons[0]
    if (button) pendingAlerts.answer(button)
  }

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
