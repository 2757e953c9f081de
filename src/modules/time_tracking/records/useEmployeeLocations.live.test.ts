/*
 * Asks a sandbox server which workplaces the signed-in person may name, in three states that build
 * on each other: nothing planned, shifts planned today, and planning switched off. Each answer
 * comes from a new sign-in and a freshly mounted hook.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { fetchAttendanceEmployeeSettings } from '@/data/availability'
import { GraphQLProvider } from '@/data/graphql'
import { featureStore } from '@/data/rights'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import { availability } from '~/sandbox/domains/availability/state'
import { company } from '~/sandbox/domains/company/state'
import { people } from '~/sandbox/domains/people/state'
import { planning } from '~/sandbox/domains/planning/state'

import { useEmployeeLocations } from './useEmployeeLocations'

let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system pick a free one.
  sandbox = await createSandbox({ port: 0 })
  availability(sandbox.platform).flags.set('dev_packaging_paywalls', false)
})
afterAll(() => sandbox.close())

async function listWorkplaces() {
  await signInAs(sandbox.url, 'workplaces')
  await Promise.all([fetchAttendanceEmployeeSettings(), featureStore().fetch()])
  const { result, unmount } = await renderHook(() => useEmployeeLocations(), { wrapper: GraphQLProvider })
  // The hook gives an empty list while it loads, so reading sooner would find no names.
  await waitFor(() => expect(result.current.loading).toBe(false))
  await unmount()
  return result.current.locations.map(({ name }) => name)
}

/** Twice, as for a day with a long pause. */
function planToday(location_id: number) {
  const { employees } = people(sandbox.platform)
  const { shifts } = planning(sandbox.platform)
  const [model] = shifts.all
  const employee = employees.find(({ email }) => email === 'workplaces@quorvelle.test')
  if (!model || !employee) throw new Error('The seeds have changed')
  // Both shifts name the same place; the hook gathers their ids in a set, so it is listed once.
  for (const hour of [9, 16]) {
    const start = DateTime.now().set({ hour, minute: 0 })
    const [start_at, end_at] = [start.toISO(), start.plus({ hours: 3 }).toISO()]
    const times = {
      start_at,
      end_at,
      local_start_at: start_at,
      local_end_at: end_at,
      date: start.toISODate(),
    }
    shifts.add({ ...model, ...times, employee_id: employee.id, location_id, state: 'published' })
  }
}

test('somebody works where a shift is planned for them, else at any place that they are assigned to', async () => {
  const { madrid, laPalma } = company(sandbox.platform)
  // By character code Z is 90 and a is 97, so "Zeta" comes first; an order that ignores case would
  // turn them round.
  Object.assign(madrid, { name: 'alpha' })
  Object.assign(laPalma, { name: 'Zeta' })
  expect(await listWorkplaces()).toEqual(['Zeta', 'alpha'])

  planToday(laPalma.id)
  expect(await listWorkplaces()).toEqual(['Zeta'])

  // The planned shifts stay in the sandbox, but they are no longer asked for, and the assigned
  // places count again.
  availability(sandbox.platform).flags.set('shift_management', false)
  expect(await listWorkplaces()).toEqual(['Zeta', 'alpha'])
})
