/*
 * Runs the real loggers with crash reporting and console.log replaced by spies, and checks what
 * each is given. It counts on Datadog not being configured, since only then does `logger` write to
 * the console.
 */
import { crashReports } from '@/platform/crashReports'

import { ErrorLogger, StorageLogger } from '.'

const captureException = jest.spyOn(crashReports, 'captureException').mockImplementation(() => {})
const write = jest.spyOn(console, 'log').mockImplementation(() => {})

test('a report names its domain, and only what was told about it', () => {
  const error = new Error('disk full')
  // An empty type must leave no key in `extra`; the domain comes from the class that is called.
  StorageLogger.trackError(error, { hint: 'saving', type: '' })
  ErrorLogger.trackError(error)
  expect(captureException.mock.calls).toEqual([
    [error, { tags: { domain: 'Storage' }, extra: { hint: 'saving' } }],
    [error, { tags: {}, extra: {} }],
  ])
  expect(write).toHaveBeenLastCalledWith('Error: disk full')
})

test.each([
  [{ message: 'refused', response: { email: 'ana@example.com' } }, 'refused'],
  [{ url: 'app://?code=1234' }, 'Unknown failure'],
  ['timeout', 'timeout'],
  [undefined, 'undefined'],
])('of what is thrown without being an error, only the message leaves: %j', (thrown, message) => {
  ErrorLogger.trackError(thrown)
  // The comparison goes by message, so a new Error with the expected text will do.
  expect(captureException.mock.lastCall?.[0]).toEqual(new Error(message))
  expect(write).toHaveBeenLastCalledWith(`Error: ${message}`)
})
