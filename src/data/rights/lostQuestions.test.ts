/*
 * Breaks the network under each way of reaching the platform and counts the calls of fetch.
 * Questions, the one about rights among them, go out twice; changes go out once, and each ends in
 * the same 'Network Error'.
 */
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { MutateAccessDocument } from '@/data/graphql/generated/operations/MutateAccess'
import { apiClient, configureRestClient } from '@/data/rest'

import { policyAuthorizationsStore } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each<[string, send: () => Promise<unknown>, times: number]>([
  ['a query', () => graphqlClient.query({ query: BootstrapDocument }), 2],
  ['a mutation', () => graphqlClient.mutate({ mutation: MutateAccessDocument, variables: { id: 1 } }), 1],
  ['a question by REST', () => apiClient().get('/leaves'), 2],
  ['one about rights', () => policyAuthorizationsStore().authorizePolicies('employees.irpf'), 2],
  ['a change by REST', () => apiClient().post('/leaves', {}), 1],
])('the line breaks under %s', async (_, send, times) => {
  await configureRestClient()
  const line = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  // If the spy of the case before is still in place, spyOn hands back that one with its calls, so
  // the count is set to zero here.
  line.mockClear()
  // The expectation is attached before the clock moves, or the rejection could come while nobody
  // handles it.
  const outcome = expect(send()).rejects.toThrow('Network Error')
  await jest.advanceTimersByTimeAsync(5_000)
  await outcome
  expect(line).toHaveBeenCalledTimes(times)
})
