/*
 * Runs the onboarding widget's `afterFetch` against prepared answers and checks when the card
 * shows, when its place is kept and which tasks are counted. The cache client is real and holds
 * the signed-in person, while `fetchQuery` is a mock that supplies the task figures. Each call of
 * `tasks` queues one answer, so it has to come before the `isEmpty` call that uses it.
 */
import * as graphql from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { answerWithoutEmployee, bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { askAhead } from '@/modules/widgets'

import { onboarding } from './onboarding'

jest.mock('@/data/graphql', () => ({ ...jest.requireActual('@/data/graphql'), fetchQuery: jest.fn() }))

beforeEach(() => {
  graphql.graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  // Drops queued answers and recorded calls; the test that expects no call at all relies on this.
  jest.mocked(graphql.fetchQuery).mockReset()
})

/**
 * With `processId` null, `process` is null too: a status without a process behind it.
 */
const process = (status: string, processId: number | null = 9) => ({
  materializedProcess: { id: 1, status, process: processId && { id: processId } },
})
const isEmpty = async (...nodes: object[]) =>
  (await onboarding.afterFetch?.({ employeeOnboarding: { employeeOnboardingsConnection: { nodes } } }))
    ?.isEmpty
const tasks = (completed: number, total: number) =>
  jest.mocked(graphql.fetchQuery).mockResolvedValueOnce({
    tasks: { completed: { totalCount: completed }, total: { totalCount: total } },
  })

// 9 of 10 leaves something to do; at 10 of 10 `completed >= total` holds and the card goes. The
// second figure must come from a second fetch.
test('the card goes with the last task, as soon as somebody looks again', async () => {
  tasks(9, 10)
  expect(await isEmpty(process('running'))).toBe(false)
  tasks(10, 10)
  expect(await isEmpty(process('running'))).toBe(true)
})

test('only whoever had the card last finds its place kept', async () => {
  const { optimisticHeight } = onboarding
  const isPlaceKept = () => typeof optimisticHeight === 'function' && optimisticHeight() !== undefined
  tasks(9, 10)
  await isEmpty(process('running'))
  expect(isPlaceKept()).toBe(true)
  tasks(10, 10)
  await isEmpty(process('running'))
  expect(isPlaceKept()).toBe(false)
})

// Both cases are settled by the first onboarding alone, before any task query is sent.
test('who goes through nothing, or through it no more, has no card, and nobody counts their tasks', async () => {
  expect(await isEmpty()).toBe(true)
  expect(await isEmpty(process('finalized'))).toBe(true)
  expect(graphql.fetchQuery).not.toHaveBeenCalled()
})

test('tasks are counted for those processes that have begun', async () => {
  tasks(0, 4)
  // The first entry has no process and the second no materialized process, so both drop out and
  // only id 12 is left to count by.
  await isEmpty(process('running', null), { materializedProcess: null }, process('running', 12))
  expect(graphql.fetchQuery).toHaveBeenCalledWith(expect.anything(), { assigneeId: 1002, processIds: [12] })
})

test('nobody asks about the employment of somebody who has none', async () => {
  const ask = jest.spyOn(graphql.graphqlClient, 'query').mockResolvedValue({ data: undefined })
  const home = [{ name: 'Home', widgets: [onboarding] }]
  await askAhead(home)
  expect(ask).toHaveBeenCalledTimes(1)
  graphql.graphqlClient.writeQuery({ query: BootstrapDocument, data: answerWithoutEmployee })
  await askAhead(home)
  // Still one call in total: without an employee `shouldShow` is false, and the second round adds
  // no query.
  expect(ask).toHaveBeenCalledTimes(1)
})
