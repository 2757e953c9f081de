import { Alert } from 'react-native'

import { holdAlerts, showAlert, showAlertAtOnce } from '.'

test('alerts that are held come up once they are let go, others at once', () => {
  const drawn = jest.spyOn(Alert, 'alert').mockImplementation(() => {})
  const titles = () => drawn.mock.calls.map(([title]) => title)
  const letGo = holdAlerts()
  showAlert('Not saved')
  showAlertAtOnce('End demo?')
  expect(titles()).toEqual(['End demo?'])
  letGo()
  showAlert('Update?')
  expect(titles()).toEqual(['End demo?', 'Not saved', 'Update?'])
})
