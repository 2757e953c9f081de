/*
 * Checks the order of the trainings and the choice of the next session against a stopped clock. A
 * small helper builds trainings whose sessions all fall in May 2026 and belong to one access, so
 * each expected place can be reckoned by hand from a status and a day.
 */
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import type { PlannedSession } from '../records/trainings'
import { getNextSessionByTrainings, sortTrainings } from './order'

/** Elías's access of the bootstrap answer. */
const ME = 1002

// The code under test looks up the signed-in access by itself, so the bootstrap answer must be in
// the cache before the first test.
beforeAll(() => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  jest.useFakeTimers({ now: new Date('2026-05-20T10:00:00Z') })
})

/** Sessions by the day of May on which they begin. */
const training = (name: string, ...sessions: [status: string, day: number][]) => ({
  name,
  sessions: Object.freeze(
    sessions.map(([status, day], index): PlannedSession => ({
      id: index,
      name: `${name} ${day}`,
      startsAt: `2026-05-${String(day).padStart(2, '0')}T09:00:00Z`,
      endsAt: null,
      dueDate: null,
      duration: null,
      link: null,
      location: null,
      modality: null,
      sessionAttendances: [{ id: index, accessId: ME, status }],
    })),
  ) as PlannedSession[],
})

/**
 * 'done early' ends on the 9th but begins on the 2nd, so it comes after 'done late', which begins
 * on the 3rd. 'goes on later' names the 30th before the 25th, and the 25th counts. 'all missed'
 * has nothing pending, so it comes last among those under way.
 */
const trainings = [
  training('done early', ['completed', 9], ['completed', 2]),
  training('done late', ['completed', 3], ['completed', 4]),
  training('unplanned'),
  training('to begin', ['pending', 21]),
  training('all missed', ['completed', 1], ['missing', 22]),
  training('goes on later', ['completed', 1], ['pending', 30], ['pending', 25]),
  training('goes on soon', ['completed', 1], ['pending', 24]),
]

test('what is under way comes first, then what is to begin, then what is done', () => {
  expect(sortTrainings([...trainings], ME).map(({ name }) => name)).toEqual([
    'goes on soon',
    'goes on later',
    'all missed',
    'to begin',
    'unplanned',
    'done late',
    'done early',
  ])
})

test('the next session of all is the earliest that waits, whatever the order of the trainings', () => {
  const next = getNextSessionByTrainings(sortTrainings([...trainings], ME))
  // The 21st wins over the 24th, although 'to begin' ranks behind the trainings under way.
  expect([next?.trainingName, next?.firstSession.name]).toEqual(['to begin', 'to begin 21'])
  expect(getNextSessionByTrainings(trainings.slice(0, 3))).toBeUndefined()
})
