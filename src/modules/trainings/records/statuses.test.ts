/*
 * Checks how attendances turn into the status of a session or a training, and which session is
 * next. The two tables pass the access themselves, once as text and once as a number. The last
 * test needs the bootstrap answer in the cache and a stopped clock, because that code looks up
 * both the person and the time.
 */
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { getNextSessionByTrainingSessions, getSessionStatus, getTrainingStatus } from './statuses'

/** Elías's access of the bootstrap answer. */
const ME = 1002

/**
 * A colleague has completed every session made here, so a status reckoned without regard to the
 * access would show up as a wrong 'completed'.
 */
const attended = (...statuses: string[]) => ({
  sessionAttendances: [
    { accessId: 1001, status: 'completed' }, // a colleague
    ...statuses.map(status => ({ accessId: ME, status })),
  ],
})

test.each([
  [['completed', 'missing'], 'inProgress'],
  [['completed', 'pending'], 'inProgress'],
  [['completed', 'completed'], 'completed'],
  [['missing', 'missing'], 'notStarted'],
  [['pending', 'pending'], 'notStarted'],
  [[], 'notStarted'],
])('a training whose sessions are %j is %s', (statuses, expected) => {
  // The first session lists only the colleague and must not count: two completed ones after it
  // still make the training 'completed'.
  const sessions = [attended(), ...statuses.map(status => attended(status))]
  expect(getTrainingStatus({ sessions, accessId: String(ME) })).toBe(expected)
})

test.each([
  [['pending', 'completed'], 'pending'],
  [['completed', 'missing'], 'completed'],
  [[], 'missing'],
])('a session attended as %j is %s', (statuses, expected) => {
  expect(getSessionStatus({ session: attended(...statuses), accessId: ME })).toBe(expected)
})

test('the next session is the earliest that is still to come and still waits for the person', () => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  jest.useFakeTimers({ now: new Date('2026-05-20T10:00:00+02:00') })
  const session = (name: string, startsAt: string | null, ...statuses: string[]) => ({
    name,
    startsAt,
    ...attended(...statuses),
  })
  const sessions = [
    session('next week', '2026-05-27T10:00:00+02:00', 'pending'),
    session('for others', '2026-05-20T10:30:00+02:00'),
    session('without a date', null, 'pending'),
    session('begun', '2026-05-20T09:59:00+02:00', 'pending'),
    session('in a minute', '2026-05-20T08:01:00Z', 'pending'),
    session('at the same time', '2026-05-20T10:01:00+02:00', 'pending'),
    session('called off', '2026-05-20T10:00:30+02:00', 'missing'),
  ]
  // 08:01 UTC is 10:01 at +02:00, the same moment as the session listed after it, and the stable
  // sort keeps the first of the two. 'called off' is earlier, but isn't pending. The frozen list
  // would throw if it were sorted in place.
  expect(getNextSessionByTrainingSessions(Object.freeze(sessions))?.name).toBe('in a minute')
  // These three fail for different reasons: the person isn't listed, there is no date, the session
  // has begun.
  expect(getNextSessionByTrainingSessions(sessions.slice(1, 4))).toBeUndefined()
  expect(getNextSessionByTrainingSessions()).toBeUndefined()
})
