/*
 * Runs the planning queries and the swap mutation against a sandbox server and checks the models
 * built from its answers. Both tests share one sandbox, and each signs in first as the role whose
 * view it needs. The first only reads; the second creates a swap request and reads it back.
 */
import { DateTime } from 'luxon'

import { fetchQuery, graphqlClient } from '@/data/graphql'
import { CreateSwapShiftDocument } from '@/data/graphql/generated/operations/CreateSwapShift'
import { SelectableSwapShiftsDocument } from '@/data/graphql/generated/operations/SelectableSwapShifts'
import { ShiftsRowsDocument } from '@/data/graphql/generated/operations/ShiftsRows'
import { SwapShiftsDocument } from '@/data/graphql/generated/operations/SwapShifts'
import { createSandbox, type Sandbox } from '~/sandbox'

import { signInAs } from '../testing/signIn'

import { fetchShiftEmployees, PlannedShiftCollection, RestDayCollection, SwapShiftModel } from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/** Next week's days, when nothing has begun yet. */
const monday = DateTime.now().startOf('week').plus({ weeks: 1 })
/**
 * Plain dates, the last one being the Sunday: run on 2024-03-06, this asks for 2024-03-11 to
 * 2024-03-17.
 */
const week = { startAt: monday.toISODate(), endAt: monday.endOf('week').toISODate() }

test('everybody’s week goes by the clock of their own workplace', async () => {
  await signInAs(sandbox.url, 'manager')
  // Has to come before the zones are read: a shift finds its zone through its employee, and
  // without the employees employeeTimeZone would be undefined.
  await fetchShiftEmployees()
  const { shiftManagement } = await fetchQuery(ShiftsRowsDocument, { ...week, perPage: 100 })
  const rows = shiftManagement?.employeesPermissionsConnection.nodes ?? []
  const shifts = rows.flatMap(row => PlannedShiftCollection.buildFromGraphQL(row.shifts).models)

  const zones = new Set(shifts.map(({ employeeTimeZone }) => employeeTimeZone))
  expect(zones).toEqual(new Set(['Europe/Madrid', 'Atlantic/Canary']))
  // Two zones but only three pairs of times. Madrid and the Canaries are an hour apart, so if one
  // clock were used for everybody, one of the groups would add pairs such as "05:00 13:00".
  expect(new Set(shifts.map(({ startAt, endAt }) => `${startAt} ${endAt}`))).toEqual(
    new Set(['06:00 14:00', '14:00 22:00', '22:00 06:00']),
  )
  const restDays = rows.flatMap(row => RestDayCollection.buildFromGraphQL(row.restDays).models)
  // Without any rest day the next check would pass on an empty list and prove nothing.
  expect(restDays.length).toBeGreaterThan(0)
  expect(restDays.filter(restDay => restDay.currentDate.toISODate() !== restDay.get('date'))).toEqual([])
})

test('a swap that was asked for names both shifts and who has to agree', async () => {
  await signInAs(sandbox.url, 'employee')
  // One row with the signed-in employee first, so the first shift of that row is taken as their
  // own, the one to give away.
  const table = await fetchQuery(ShiftsRowsDocument, { ...week, currentEmployeeFirst: true, perPage: 1 })
  const [own] = table.shiftManagement?.employeesPermissionsConnection.nodes[0]?.shifts ?? []
  const { shiftManagement } = await fetchQuery(SelectableSwapShiftsDocument, week)
  const [wanted] = shiftManagement?.shifts ?? []

  const { data } = await graphqlClient.mutate({
    mutation: CreateSwapShiftDocument,
    variables: { currentShiftId: own?.id ?? 0, requestedShiftId: wanted?.id ?? 0, reason: 'A wedding' },
  })
  const id = data?.shiftManagementMutations?.createShiftmanagementSwapShift?.swapShift?.id ?? 0
  // Read back by its id, because SwapShiftModel is built from the nodes of this query and not from
  // the mutation's answer.
  const answer = await fetchQuery(SwapShiftsDocument, { ids: [id] })
  const [swap] = (answer.shiftManagement?.swapShiftsConnection.nodes ?? []).map(
    node => new SwapShiftModel(node),
  )

  expect(swap).toMatchObject({ id, status: SwapShiftModel.types.Pending, reason: 'A wedding' })
  expect([swap?.currentShift?.id, swap?.requestedShift?.id]).toEqual([own?.id, wanted?.id])
  expect([swap?.approverFirstName, swap?.managerFirstName]).toEqual([expect.any(String), expect.any(String)])
  expect([swap?.approverStateApproved, swap?.managerStateApproved]).toEqual([false, false])
  // Expects exactly this request, so the wanted shift must have no other pending one.
  expect(swap?.requestedShift?.pendingSwapShiftsRequests.map(request => request.id)).toEqual([id])
})
