/*
 * Answers queries about courses, sessions, their files, memberships and attendance, and carries
 * out two changes: marking attendance and adding files to a membership. What the top-level course,
 * session and membership queries show starts from membershipsOf, which gives people their own
 * memberships, lets admins ask for somebody else's and otherwise returns an empty list. Changes
 * are written straight into the records held by the trainings state, so later queries read them
 * from there.
 */
import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain, Resolver } from '../../core/domain'
import { isUploadedFile } from '../../core/fields'
import { describeFile, storeFile } from '../files/state'
import { people } from '../people/state'
import { mayMarkAttendance } from '../rights/employeePermissions'
import { trainings, type Material, type Membership, type Training, type TrainingSession } from './state'

/**
 * One shape for the arguments of several queries; each resolver picks out the fields it uses. Null
 * and missing are treated alike.
 */
interface Query {
  accessId?: number | null
  search?: string | null
  trainingId?: number | null
  sessionId?: number | null
  visibility?: boolean | null
  ids?: number[] | null
}

/** Everybody sees the courses that they take part in. */
const membershipsOf = (call: Call, accessId = call.me.access.id) =>
  accessId === call.me.access.id || call.me.access.role === 'admin'
    ? trainings(call).memberships.filter(({ access_id }) => access_id === accessId)
    : []

const coursesOf = (call: Call, { accessId, search }: Query) => {
  // Null is turned into undefined because a default parameter applies only to undefined; without
  // that, a null accessId wouldn't mean the caller.
  const ids = membershipsOf(call, accessId ?? undefined).map(({ training_id }) => training_id)
  return trainings(call).courses.filter(
    ({ id, name }) => ids.includes(id) && name.toLowerCase().includes(search?.trim().toLowerCase() ?? ''),
  )
}

/**
 * Builds the resolver for either kind of file: a material with a session_id belongs to a session,
 * one with null to the course as a whole. visibility is compared with null and not tested for
 * truth, so that false still works as a filter.
 */
const materials =
  (isOfSession: boolean): Resolver =>
  (_source, { ids, trainingId, sessionId, visibility }: Query, call) =>
    connection(
      trainings(call).materials.filter(
        material =>
          (material.session_id !== null) === isOfSession &&
          (!ids || ids.includes(material.id)) &&
          (!trainingId || material.training_id === trainingId) &&
          (!sessionId || material.session_id === sessionId) &&
          (visibility == null || material.visibility === visibility),
      ),
    )

/**
 * The three fields are looked up through file_id at each reading, and a file without a description
 * gives null.
 */
const ofFile =
  (field: 'content_type' | 'filename' | 'url'): Resolver =>
  ({ file_id }: Material, _args, call) =>
    describeFile(call, file_id)?.[field] ?? null

const materialFields = {
  contentType: ofFile('content_type'),
  filename: ofFile('filename'),
  url: ofFile('url'),
}

export const domain: Domain = {
  resolvers: {
    trainings: {
      trainingsConnection: (_source, query: Query, call) => connection(coursesOf(call, query)),
      // search is taken out before the rest goes to coursesOf, because here it is meant for
      // session names; left in, it would also drop sessions whose course has another name.
      sessionsConnection: (_source, { search, ...query }: Query, call) => {
        const ids = coursesOf(call, query).map(({ id }) => id)
        return connection(
          trainings(call).sessions.filter(
            ({ training_id, name }) =>
              ids.includes(training_id) &&
              (!query.trainingId || training_id === query.trainingId) &&
              name.toLowerCase().includes(search?.trim().toLowerCase() ?? ''),
          ),
        )
      },
      trainingFilesConnection: materials(false),
      sessionFilesConnection: materials(true),
      trainingMembershipsConnection: (_source, { accessId, trainingId }: Query, call) =>
        connection(
          membershipsOf(call, accessId ?? undefined).filter(
            ({ training_id }) => !trainingId || training_id === trainingId,
          ),
        ),
    },

    TrainingsTraining: {
      sessions: ({ id }: Training, _args, call) =>
        trainings(call).sessions.filter(({ training_id }) => training_id === id),
    },

    TrainingsSession: {
      training: ({ training_id }: TrainingSession, _args, call) => trainings(call).courses.get(training_id),
      sessionAttendances: ({ id }: TrainingSession, _args, call) =>
        trainings(call).attendances.filter(({ session_id }) => session_id === id),
    },

    TrainingsTrainingFile: materialFields,
    TrainingsSessionFile: materialFields,

    TrainingsTrainingMembership: {
      // file_id is set after the spread, so it is present even if describeFile has nothing to
      // give.
      trainingMembershipFiles: ({ file_ids }: Membership, _args, call) =>
        file_ids.map(id => ({ ...describeFile(call, id), file_id: id })),
    },

    trainingsMutations: {
      bulkUpdateTrainingsSessionAttendance: (
        _source,
        { ids, status }: { ids: number[]; status: string },
        call,
      ) => {
        const chosen = trainings(call).attendances.filter(({ id }) => ids.includes(id))
        // All or nothing: a single attendance that the caller may not mark, or whose access_id has
        // no employee, refuses the whole batch before any status is written.
        const mayMark = chosen.every(({ access_id }) => {
          const employee = people(call).employees.find(candidate => candidate.access_id === access_id)
          return employee && mayMarkAttendance(call, employee)
        })
        // Fewer rows than ids means that some id is unknown, or was sent twice: [4, 4] finds one
        // row and is refused. An empty list passes and changes nothing.
        if (!mayMark || chosen.length < ids.length) return refusal('You may not say who was there')
        for (const attendance of chosen) attendance.status = status
        return {}
      },
      bulkCreateTrainingsTrainingMembershipFile: (
        _source,
        { files, trainingMembershipId }: { files: unknown[]; trainingMembershipId: number },
        call,
      ) => {
        // Called without an accessId, this looks only among the caller's own memberships, so
        // admins can't add files for others either.
        const membership = membershipsOf(call).find(({ id }) => id === trainingMembershipId)
        if (!membership) return refusal('You don’t take part in this training')
        // Entries that aren't uploaded files are skipped without an error; the others are stored
        // first, and their new ids are appended to those already there.
        for (const file of files.filter(isUploadedFile)) membership.file_ids.push(storeFile(call, file).id)
        return {}
      },
    },
  },
}
