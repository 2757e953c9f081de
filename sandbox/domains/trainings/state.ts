/*
 * Builds a platform's training records out of the seeds, in linked tables. A course is added
 * first, because its materials, memberships and sessions carry its id; a session likewise comes
 * before its own materials and attendances. Memberships say who takes a course, attendances how
 * one session stands for one person, and sessionsOf goes by the memberships alone.
 */
import { localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import { people } from '../people/state'
import { commonCourses, type CourseSeed, learnersCourses, type SessionSeed } from './seeds'

export interface Training {
  id: number
  name: string
  description: string
  competency_ids: number[]
  status: string
}

export interface TrainingSession {
  id: number
  training_id: number
  name: string
  starts_at: string | null
  ends_at: string | null
  due_date: string | null
  /** Hours. */
  duration: number
  modality: 'online' | 'mixed' | 'presencial'
  link: string | null
  location: string | null
}

interface Attendance {
  id: number
  session_id: number
  access_id: number
  status: string
}

export interface Membership {
  id: number
  training_id: number
  access_id: number
  /**
   * Certificates, stored anew for each member; empty when the seed has none.
   */
  file_ids: number[]
}

export interface Material {
  id: number
  training_id: number
  /**
   * Null for what belongs to the course as a whole.
   */
  session_id: number | null
  file_id: number
  author_id: number
  title: string
  visibility: boolean
  created_at: string
}

export const trainings = defineState(platform => {
  const courses = new Table<Training>(2201)
  const sessions = new Table<TrainingSession>(2301)
  const attendances = new Table<Attendance>(2401)
  const memberships = new Table<Membership>(2501)
  const materials = new Table<Material>(2801)
  const { accesses, employees, personas, findByKey } = people(platform)
  const { bakery } = company(platform)
  const now = localNow(platform)
  const store = (filename: string) => storeFile(platform, writeSample(filename, filename)).id

  const addMaterials = (training_id: number, session_id: number | null, filenames: string[]) => {
    for (const filename of filenames) {
      materials.add({
        training_id,
        session_id,
        file_id: store(filename),
        author_id: accesses.all[0]?.id ?? 0,
        title: filename.replace(/\.\w+$/, ''),
        visibility: true,
        created_at: platform.now().toISOString(),
      })
    }
  }

  const addSession = (training_id: number, seed: SessionSeed, accessIds: number[]) => {
    const { name, day, at = 10, lasts = 2, modality, status, materials: filenames } = seed
    // Days are added before the hour is set, so a start falls on the full hour. Night watch, with
    // day -1, at 22 and lasts 8, runs from yesterday 22:00 to 06:00 today, unless the clocks
    // change that night. Without a day, start and end are both null, while the duration stays.
    const start = day === undefined ? null : now.startOf('day').plus({ days: day }).set({ hour: at })
    const { id } = sessions.add({
      training_id,
      name,
      starts_at: start?.toISO() ?? null,
      ends_at: start?.plus({ hours: lasts }).toISO() ?? null,
      due_date: null,
      duration: lasts,
      modality,
      link: modality === 'presencial' ? null : 'https://meet.quorvelle.test/training',
      location: modality === 'online' ? null : 'Madrid, first floor',
    })
    // An absent list brings one file, such as "Hygiene: slides.pdf"; an empty list would bring
    // none.
    addMaterials(training_id, id, filenames ?? [`${name}: slides.pdf`])
    // Without a status nobody gets an attendance, but members of the course still find the session
    // through sessionsOf.
    if (status) accessIds.forEach(access_id => attendances.add({ session_id: id, access_id, status }))
  }

  const addCourse = (seed: CourseSeed, accessIds: number[]) => {
    const { name, description, competency_ids, certificates = [] } = seed
    const { id } = courses.add({ name, description, competency_ids, status: 'active' })
    addMaterials(id, null, seed.materials)
    for (const access_id of accessIds) {
      memberships.add({ training_id: id, access_id, file_ids: certificates.map(store) })
    }
    seed.sessions.forEach(session => addSession(id, session, accessIds))
  }

  // A persona without an employee, or with one at another company, yields an empty list, which
  // flatMap drops.
  const bakers = personas.flatMap(({ email }) => {
    const employee = employees.find(candidate => candidate.email === email)
    return employee?.company_id === bakery.id ? employee.access_id : []
  })
  const learner = findByKey('learner')?.access_id ?? 0
  // The hour places the workshop: at 10 it begins at 12 today, at 5 it waits until 9, and from 18
  // on it moves to tomorrow at 10.
  commonCourses(now.hour).forEach(seed => addCourse(seed, bakers))
  learnersCourses.forEach(seed => addCourse(seed, [learner]))
  return { courses, sessions, attendances, memberships, materials }
})

/** The sessions of the courses that somebody takes part in. */
export function sessionsOf(from: { platform: Platform }, accessId: number) {
  const { memberships, sessions } = trainings(from)
  const courses = new Set(
    memberships.filter(({ access_id }) => access_id === accessId).map(({ training_id }) => training_id),
  )
  return sessions.filter(({ training_id }) => courses.has(training_id))
}
