import { getNextSessionByTrainingSessions, getPendingSessions, getTrainingStatus } from '../records/statuses'
import type { PlannedSession, Training } from '../records/trainings'

type WithSessions = Pick<Training, 'sessions'>

const ranks = { inProgress: 1, notStarted: 2, completed: 3 } as const

/** When a session begins; one without a date comes after all others. */
const startOf = (session?: PlannedSession) => (session?.startsAt ? Date.parse(session.startsAt) : Infinity)

const compare = (one: number, other: number) => (one === other ? 0 : one < other ? -1 : 1)

/** Tells when a completed training took place: by its first session. */
export const getLastSession = ({ training }: { training: WithSessions }) =>
  [...training.sessions].sort((one, other) => compare(startOf(one), startOf(other)))[0]

/**
 * What is under way comes first, then what is still to begin, each by its next session; then what is done, the latest
 * first. Orders the list itself.
 */
export function sortTrainings<Item extends WithSessions>(trainings: Item[], accessId: number | undefined) {
  const places = new Map(
    trainings.map(training => {
      const { sessions } = training
      const status = getTrainingStatus({ sessions, accessId })
      const moment =
        status === 'completed'
          ? -startOf(getLastSession({ training }))
          : startOf(getNextSessionByTrainingSessions(sessions))
      return [training, { rank: ranks[status], moment }]
    }),
  )
  const placeOf = (training: Item) => places.get(training) ?? { rank: 0, moment: 0 }
  return trainings.sort((one, other) => {
    const [first, second] = [placeOf(one), placeOf(other)]
    return compare(first.rank, second.rank) || compare(first.moment, second.moment)
  })
}

/** The earliest session to come, of all trainings, that still waits for the signed-in person. */
export function getNextSessionByTrainings(trainings: readonly Pick<Training, 'name' | 'sessions'>[] = []) {
  const candidates = trainings.flatMap(({ name, sessions }) => {
    const [firstSession] = getPendingSessions(sessions)
    return firstSession ? [{ trainingName: name, firstSession }] : []
  })
  return candidates.sort((one, other) => compare(startOf(one.firstSession), startOf(other.firstSession)))[0]
}
