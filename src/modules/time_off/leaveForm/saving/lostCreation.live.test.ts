/*
 * Plays through a lost answer against a sandbox: a leave is created there, its draft only gets a
 * network error, and the draft is then edited and sent again. Reading the leaves anew must show
 * one leave for that day, with the later description.
 */
import { currentSession, HttpError } from '@/data/http'
import { employeeStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { LeaveModel, leaveStore, leaveTypeStore, TYPES } from '@/data/stores/timeoff'
import { createSandbox, type Sandbox } from '~/sandbox'

import { createOnce } from './lostCreation'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

const DAY = `${new Date().getFullYear() + 1}-06-16`

const ask = (chosen: Parameters<LeaveModel['set']>[0]) => {
  const leave = new LeaveModel(LeaveModel.buildNewLeave(employeeStore().currentId ?? 0))
  // Found in the store by its identifier, so the leave types have to be loaded before ask is
  // called.
  const leave_type_id = leaveTypeStore().find({ identifier: 'doctors_appointment' })?.id
  leave.set({ leave_type_id, start_on: DAY, finish_on: DAY, ...chosen })
  return leave
}

/** The platform does what it is asked for, but nobody hears of it. */
const saveUnheard = async (leave: LeaveModel) => {
  // A copy is saved, so that the draft itself stays new and without the id, as it would if no
  // answer came.
  await new LeaveModel(leave.toJS()).saveByType(TYPES.hours)
  // Without a status, the error counts as uncertain for createOnce, which then remembers the
  // leaves known before.
  throw new HttpError('Network Error', { method: 'POST', url: '/leaves', session: currentSession() })
}

test('a leave whose answer was lost is not asked for twice', async () => {
  await signInAs(sandbox.url, 'employee')
  // createOnce takes the leaves in the store as those known before, so they are loaded first: an
  // older one like the draft could otherwise pass for the lost one.
  await Promise.all([leaveStore().fetchLeavesForCurrentEmployee(), leaveTypeStore().fetch()])

  const morning = ask({ start_time: '09:00', description: 'Dentist' })
  await expect(createOnce(morning, () => saveUnheard(morning))).rejects.toThrow('Network Error')
  morning.set({ description: 'Dentist, again' })
  await createOnce(morning, () => morning.saveByType(TYPES.hours))

  await leaveStore().fetchLeavesForCurrentEmployee()
  const found = leaveStore().filter({ start_on: DAY })
  // The draft has taken over the id of the leave that was found, so the second save changed that
  // one.
  expect(found.map(leave => [leave.id, leave.get('description')])).toEqual([[morning.id, 'Dentist, again']])
})
