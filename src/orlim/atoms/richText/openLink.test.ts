/*
 * Checks where a tapped link leads: a mention goes to an employee's screen within the app, another
 * link goes out through `linking`. Both ways are mocked, so nothing really opens.
 */
import { navigationRef } from '@/core/navigation'
import { linking } from '@/platform/linking'

import { openLink } from './openLink'

const open = jest.spyOn(linking, 'open').mockResolvedValue(true)
const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {})
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
// Clears the recorded calls but keeps the mocked answers, which are set only once above.
beforeEach(() => jest.clearAllMocks())

test.each([
  ['/employees/42', 42],
  ['https://app.quorvelle.com/employees/42?tab=profile', 42],
  ['/employees/', undefined],
  ['/employees/ana-lopez', undefined],
  ['https://app.quorvelle.com/teams/7', undefined],
])('a mention of %s opens employee %s', (href, employeeId) => {
  openLink({ href, class: 'link_mentioned' })
  // Without a number nothing happens at all: neither a screen nor the browser opens.
  expect(navigate.mock.calls).toEqual(employeeId ? [['EmployeeShow', { employeeId }]] : [])
  expect(open).not.toHaveBeenCalled()
})

test('the same address without being a mention leaves the app', () => {
  openLink({ href: 'https://app.quorvelle.com/employees/42', class: 'link' })
  expect(open).toHaveBeenCalledWith('https://app.quorvelle.com/employees/42')
  expect(navigate).not.toHaveBeenCalled()
})
