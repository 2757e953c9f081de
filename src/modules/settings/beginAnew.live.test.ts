/*
 * Runs the change of company and of language against a sandbox platform, with only the reload of
 * the app replaced by a mock. The central question is what happens when the app can't tell whether
 * its request worked: a plain refusal must leave things as they are, while a change that the
 * platform has made must restart the app even if the answer got lost. Each test signs in afresh,
 * disturbs the platform or the device, acts, and then checks the reload and the company.
 */
import { renderHook } from '@testing-library/react-native'

import { ErrorLogger } from '@/core/logging'
import { getCurrentAccessId, getCurrentCompanyId, useAccessActions } from '@/data/context'
import { currentSession, haveChangesArrived, HttpError } from '@/data/http'
import { companyStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { asyncStorage } from '@/platform/asyncStorage'
import { createSandbox, type Sandbox } from '~/sandbox'

import { switchToCompany } from './home/switchToCompany'
import { changeLanguage } from './language/changeLanguage'

// The mock function is created inside the factory because jest lifts this call above the imports,
// where outer variables aren't ready yet. Both ways to reload share one function, so a test counts
// restarts whichever way the code takes.
jest.mock('@/platform/updates', () => {
  const reload = jest.fn()
  return { updates: { reload, reloadEverywhere: reload } }
})
/**
 * Fetches the very function that the factory made, so the tests can steer and count it.
 */
const reload: jest.Mock = jest.requireMock('@/platform/updates').updates.reload

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(async () => {
  // The sandbox goes back to its start before anybody signs in, so faults and changes of an
  // earlier test don't reach the next one.
  sandbox.reset()
  // Clears the counted calls as well as the rejection that one of the tests sets, then lets a
  // reload succeed by default.
  reload.mockReset().mockResolvedValue(undefined)
  jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
  await signInAs(sandbox.url, 'brazilian')
  await companyStore().fetch()
})
// Takes away the spies on the error logger, the storage and the company's rpc.
afterEach(() => jest.restoreAllMocks())
afterAll(() => sandbox.close())

/** The platform does what it is asked for, but nobody hears of it, or only that something broke down. */
const unheard =
  <Arguments extends unknown[]>(act: (...given: Arguments) => Promise<unknown>, status?: number) =>
  async (...given: Arguments): Promise<never> => {
    // The real call comes first and has to succeed: the platform has changed by the time the error
    // is thrown.
    await act(...given)
    const request = { method: 'POST', url: '/', session: currentSession() } as const
    const answer = {
      status: status ?? 0,
      url: '/',
      headers: new Headers(),
      data: '',
      setCookies: [],
      request,
    }
    // With a status, such as 500, the error carries an answer. Without one it carries none, as
    // when the connection breaks, and the 0 above is never seen.
    throw new HttpError('Network Error', request, status ? answer : undefined)
  }

/**
 * Fetches again before reading, so the name tells which company the platform now answers for, not
 * what the store held before.
 */
const readCompany = async () => {
  await companyStore().fetch()
  return companyStore().selected?.get('name')
}

/**
 * Throws instead of returning undefined, so a missing company in the test data shows up as such.
 */
const findOther = () => {
  const other = companyStore().find({ name: 'Estúdio Maré' })
  if (!other) throw new Error('The person has one company only')
  return other
}

test.each([
  ['refuses', { status: 403 }],
  ['can’t be reached', { drop: true }],
])('a platform that %s leaves the app in its company', async (_, fault) => {
  sandbox.platform.faults.add({ ...fault, method: 'POST', path: '/companies/*' })
  await expect(switchToCompany(findOther())).rejects.toThrow()
  expect(reload).not.toHaveBeenCalled()
  expect(getCurrentCompanyId()).toBeDefined()
  expect(await readCompany()).toBe('Horno Aurora')
})

/**
 * Returns a function because the table of cases is built before anybody has signed in; the company
 * can be looked up only inside the test.
 */
const spoilAnswer = (status?: number) => () => {
  const other = findOther()
  // Taken before the spy replaces the method. Looking it up later would find the mock, which would
  // then call itself.
  const rpc = other.rpc.bind(other)
  jest.spyOn(other, 'rpc').mockImplementation(unheard(rpc, status))
}

test.each([
  ['the answer is lost', spoilAnswer()],
  ['the platform breaks down over the answer', spoilAnswer(500)],
  [
    'the device keeps something of before',
    () => void jest.spyOn(asyncStorage, 'getAllKeys').mockRejectedValue(new Error('locked')),
  ],
])('once the platform works in the other company, the app goes there, also when %s', async (_, disturb) => {
  disturb()
  await switchToCompany(findOther())
  // One restart, even though the switch met an error on its way.
  expect(reload).toHaveBeenCalledTimes(1)
  expect(getCurrentCompanyId()).toBeUndefined()
  expect(await readCompany()).toBe('Estúdio Maré')
})

// The three outcomes of waiting for a change under way: 500 ms is short enough to count as
// arrived, a refusal after the same delay doesn't count, and with 60 seconds the wait must give up
// first, since the test itself ends after 15.
test.each([
  ['gets through', { delay: 500 }, true],
  ['is refused', { delay: 500, status: 403 }, false],
  ['takes too long', { delay: 60_000 }, false],
])(
  'what was saved just before %s',
  async (_, fault, hasArrived) => {
    sandbox.platform.faults.add({ ...fault, operation: 'MutateAccess' })
    const { result } = await renderHook(() => useAccessActions(getCurrentAccessId()))
    // Not awaited, because the change must still be on its way when the next line asks. The empty
    // catch keeps the expected refusal from becoming an unhandled rejection.
    void result.current.updateAccess({ locale: 'pt' }).catch(() => {})
    expect(await haveChangesArrived()).toBe(hasArrived)
  },
  15_000,
)

test('an app that can’t begin anew says so', async () => {
  // Here the switch itself works and the restart fails, so the error has to reach the caller.
  reload.mockRejectedValue(new Error('no scripts'))
  await expect(switchToCompany(findOther())).rejects.toThrow('no scripts')
})

test('a language that the platform has taken begins the app anew, and one that it refuses does not', async () => {
  const { result } = await renderHook(() => useAccessActions(getCurrentAccessId()))
  const { updateAccess } = result.current
  // An update that answers false counts as a refusal just like one that throws, and neither may
  // restart the app.
  await expect(changeLanguage({ updateAccess: async () => false, locale: 'de' })).rejects.toThrow()
  sandbox.platform.faults.add({ operation: 'MutateAccess', drop: true })
  await expect(changeLanguage({ updateAccess, locale: 'de' })).rejects.toThrow()
  expect(reload).not.toHaveBeenCalled()

  // Now the platform takes the language and only the answer is lost, which has to end in a
  // restart.
  await changeLanguage({ updateAccess: unheard(updateAccess), locale: 'de' })
  expect(reload).toHaveBeenCalledTimes(1)
})
