/*
 * Runs the notification stores against a sandbox platform, signed in as an employee. The test
 * switches a category off and fetches again to see that the platform kept it, then has a switch
 * refused and watches the value go back. Notifiers and preferences are fetched together, because a
 * category is only resolved through both.
 */
import { when } from 'mobx'

import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { signInAs } from '../testing/signIn'

import { notifierStore, userPreferencesStore } from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'employee')
})
afterAll(() => sandbox.close())

const fetchAll = () => {
  const data = { filters: { channel: 'push' } }
  return Promise.all([notifierStore().fetch({ data }), userPreferencesStore().fetch({ data })])
}
const isOn = (category: string) => userPreferencesStore().notificationCategoryEnabled(category)

test('a category is switched off and stays off; a refused switch goes back to where it was', async () => {
  await fetchAll()
  expect(isOn('communities')).toBe(true)
  await userPreferencesStore().changeNotificationsByCategory('communities', false)
  await fetchAll()
  // No notifier has the category 'unheard-of', and nothing found counts as off.
  expect([isOn('communities'), isOn('tasks'), isOn('unheard-of')]).toEqual([false, true, false])

  const refusal = { path: '/notifications/user_preferences/*', method: 'PATCH', times: 2, status: 422 }
  await control(sandbox.url, 'POST', '/next', refusal)
  const switching = userPreferencesStore().changeNotificationsByCategory('communities', true)
  // Read before the promise is awaited, so it sees the value that was set ahead of the answer.
  expect(isOn('communities')).toBe(true)
  await expect(switching).rejects.toMatchObject({ status: 422 })
  await when(() => !isOn('communities'), { timeout: 1000 })

  // After the refusal the store must already equal what the platform sends next.
  const held = userPreferencesStore().toJS()
  await fetchAll()
  expect(userPreferencesStore().toJS()).toEqual(held)
})
