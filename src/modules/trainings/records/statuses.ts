/*
 * Reckons from attendances what has come of a session or a training, and finds the sessions that
 * still lie ahead. For a status, the attendances are narrowed to one access and then judged only
 * by which statuses occur among them. The sessions ahead are found by another path, which takes
 * the signed-in access and the clock by itself, so the same list may give another answer later.
 */
import { getCurrentAccessId } from '@/data/context'

/** What has come of a training, as the app reckons it from the attendances. */
export const TrainingAttendanceStatus = {
  notStarted: 'notStarted',
  inProgress: 'inProgress',
  completed: 'completed',
} as const
export type TrainingAttendanceStatus = keyof typeof TrainingAttendanceStatus

/** The platform's own words for whether somebody was there. */
export const SessionAttendanceStatus = {
  pending: 'pending',
  completed: 'completed',
  missing: 'missing',
} as const
export type SessionAttendanceStatus = keyof typeof SessionAttendanceStatus

interface Attendance {
  accessId: number | string
  status: string | null
}

export interface Attended {
  sessionAttendances: readonly (Attendance | null)[]
}

interface Planned extends Attended {
  startsAt: string | null
}

type AccessId = number | string | undefined

export function calculateStatus(
  attendances: readonly (Attendance | null)[],
  forTraining: true,
): TrainingAttendanceStatus
export function calculateStatus(
  attendances: readonly (Attendance | null)[],
  forTraining?: false,
): SessionAttendanceStatus
/**
 * For a session, 'pending' wins over 'completed', and 'completed' over 'missing'. A training needs
 * one completed session to have started at all: all missed is still 'notStarted', while completed
 * and missing together are 'inProgress'. Without any attendance the results are 'missing' and
 * 'notStarted'.
 */
export function calculateStatus(attendances: readonly (Attendance | null)[], forTraining = false) {
  const has = (status: SessionAttendanceStatus) =>
    attendances.some(attendance => attendance?.status === status)
  const [isPending, isCompleted, isMissing] = [has('pending'), has('completed'), has('missing')]
  if (!forTraining) return isPending ? 'pending' : isCompleted ? 'completed' : 'missing'
  if (!isCompleted) return 'notStarted'
  return isPending || isMissing ? 'inProgress' : 'completed'
}

/**
 * Ids come as numbers or as text, so both sides are compared as text: 1002 matches '1002'. Empty
 * entries of the list are dropped here.
 */
const attendancesOf = (accessId: AccessId, sessions: readonly Attended[]) =>
  sessions
    .flatMap(({ sessionAttendances }) => sessionAttendances)
    .filter(attendance => attendance && String(attendance.accessId) === String(accessId))

/** Somebody who isn't listed has missed the session. */
export const getSessionStatus = ({ session, accessId }: { session: Attended; accessId: AccessId }) =>
  calculateStatus(attendancesOf(accessId, [session]))

export const getTrainingStatus = ({
  sessions,
  accessId,
}: {
  sessions: readonly Attended[]
  accessId: AccessId
}) => calculateStatus(attendancesOf(accessId, sessions), true)

/**
 * Compares strictly, without turning ids into text, so the access must be of the same type as in
 * the records.
 */
export const findAttendance = <Session extends Attended>(session: Session, accessId: AccessId) =>
  session.sessionAttendances.find(attendance => attendance?.accessId === accessId) as
    NonNullable<Session['sessionAttendances'][number]> | undefined

/**
 * A date that can't be read gives NaN, which is never later than the clock. The filter below thus
 * drops the session before NaN could upset the sort.
 */
const toMillis = ({ startsAt }: Planned) => Date.parse(startsAt ?? '')

/** The sessions to come that still wait for the signed-in person, the earliest first. */
export function getPendingSessions<Session extends Planned>(sessions: readonly Session[] = []): Session[] {
  const accessId = getCurrentAccessId()
  // The filter makes a new array, so the sort leaves the caller's list alone. A session that
  // begins at this very moment no longer counts as to come.
  return sessions
    .filter(
      session => toMillis(session) > Date.now() && findAttendance(session, accessId)?.status === 'pending',
    )
    .sort((one, other) => toMillis(one) - toMillis(other))
}

export const getNextSessionByTrainingSessions = <Session extends Planned>(sessions?: readonly Session[]) =>
  getPendingSessions(sessions)[0]
