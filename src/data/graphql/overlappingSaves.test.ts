/*
 * Checks that of two overlapping saves the later one is what remains, whether it goes by REST, by
 * GraphQL, as a whole record or as a deletion. The routes all end in `receive`, which is silent
 * once per test and stores the words of later calls. The cases share one clock: the first save
 * starts at 0 seconds, the second at 5, and 60 more pass before the result is read.
 */
import { ApolloLink } from '@apollo/client'
import { from } from 'rxjs'

import { pause } from '@/core/network'
import { saveOverLatest, sendRepeatable } from '@/data/http'
import { HttpError, NO_ANSWER } from '@/data/http/HttpError'
import { Model } from '@/data/rest'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'

import { graphqlClient } from './client'
import { UpdateSwapShiftDocument } from './generated/operations/UpdateSwapShift'
import { mutate } from './mutate'

class Leave extends Model<{ id: number; description: string }> {
  static urlRoot = '/leaves'
}

/** What the platform has in the end. It never hears of the first request, which is given up after twenty seconds. */
let stored: string | undefined
let isSilent: boolean

async function receive(words: string) {
  if (isSilent) {
    // Cleared before the wait, so that a request arriving within these twenty seconds is answered.
    isSilent = false
    await pause(20_000)
    throw new HttpError(NO_ANSWER, { method: 'POST', url: '/', session: 0 })
  }
  stored = words
}

const leave = { id: 7, description: '' }
const saveLeave = (description: string) => new Leave(leave).save({ description }, { patch: true })
const saveReason = (teammateReason: string) =>
  sendRepeatable('swap 7', () => mutate(UpdateSwapShiftDocument, { id: 7, teammateReason }))
const saveGroup = (words: string) =>
  saveOverLatest({
    record: 'group 7',
    follow: async () => false,
    send: () => receive(words),
    isAwaited: () => false,
  })

beforeEach(() => {
  jest.useFakeTimers()
  isSilent = true
  fakePlatform({
    'PATCH /leaves/7': async ({ body }: { body?: object }) => {
      await receive(Reflect.get(body ?? {}, 'description'))
      return { ...leave, ...body }
    },
    'DELETE /leaves/7': () => receive('nothing'),
  })
  graphqlClient.setLink(
    new ApolloLink(({ variables }) =>
      from(receive(variables.teammateReason).then(() => ({ data: { shiftManagementMutations: null } }))),
    ),
  )
})
afterEach(() => jest.useRealTimers())

test.each<[string, first: () => Promise<unknown>, second: () => Promise<unknown>, left: string]>([
  ['a change over REST', () => saveLeave('Beach'), () => saveLeave('Mountains'), 'Mountains'],
  ['a change over GraphQL', () => saveReason('Beach'), () => saveReason('Mountains'), 'Mountains'],
  ['a whole record', () => saveGroup('Beach'), () => saveGroup('Mountains'), 'Mountains'],
  ['a deletion', () => saveLeave('Beach'), () => new Leave(leave).destroy(), 'nothing'],
])('%s stays, though an earlier one is sent again after silence', async (_, first, second, left) => {
  // Not awaited, or the second save would start only after the first had ended.
  const saves = [first()]
  await jest.advanceTimersByTimeAsync(5_000)
  saves.push(second())
  await jest.advanceTimersByTimeAsync(60_000)
  // Both saves must resolve: one that is rejected fails the test even if the right words are
  // stored.
  await Promise.all(saves)
  expect(stored).toBe(left)
})
