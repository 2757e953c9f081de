import { localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { drawPdf } from '../files/drawPdf'
import { company } from '../company/state'
import { storeFile } from '../files/state'
import { people } from '../people/state'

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
  modality: 'online' | 'onsite'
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
  file_ids: number[]
}

export interface Material {
  id: number
  training_id: number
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
  const { accesses, personas, users } = people(platform)
  const { bakery } = company(platform)
  const now = localNow(platform).startOf('hour')
  const author_id = accesses.all[0]?.id ?? 0

  /** In how many hours each meeting begins, and how many it takes. */
  type Meeting = [string, number, 'online' | 'onsite', string, number?]
  const lastNight = -now.hour - 2
  const plans: [string, string, number[], Meeting[]][] = [
    [
      'Food safety',
      '<p>What <b>everybody</b> who touches bread has to know: clean hands, cold chains, allergens.</p>',
      [3301],
      [
        ['Hygiene', -24 * 20, 'onsite', 'completed'],
        ['Allergens', 24 * 3, 'onsite', 'pending'],
        ['Exam', 24 * 10, 'online', 'pending'],
      ],
    ],
    [
      'Speaking with customers',
      '<p>How to say no and be thanked for it.</p>',
      [3302],
      [['Workshop', 2, 'online', 'pending']],
    ],
    [
      'Fire protection',
      '',
      [],
      [
        ['Drill', -24 * 60, 'onsite', 'completed'],
        ['Night watch', lastNight, 'onsite', 'pending', 8],
      ],
    ],
  ]
  for (const [name, description, competency_ids, meetings] of plans) {
    const course = courses.add({ name, description, competency_ids, status: 'active' })
    const sheet = {
      filename: `${name}.pdf`,
      contentType: 'application/pdf',
      bytes: drawPdf(name, ['Course material']),
    }
    const material = {
      training_id: course.id,
      author_id,
      visibility: true,
      created_at: platform.now().toISOString(),
    }
    materials.add({ ...material, session_id: null, file_id: storeFile(platform, sheet).id, title: name })
    for (const { email } of personas) {
      const access = accesses.find(({ user_id }) => user_id === users.find(user => user.email === email)?.id)
      if (access?.company_id === bakery.id)
        memberships.add({ training_id: course.id, access_id: access.id, file_ids: [] })
    }
    for (const [title, hours, modality, status, duration = 2] of meetings) {
      const start = now.plus({ hours })
      const session = sessions.add({
        training_id: course.id,
        name: title,
        starts_at: start.toISO(),
        ends_at: start.plus({ hours: duration }).toISO(),
        due_date: null,
        duration,
        modality,
        link: modality === 'online' ? 'https://meet.quorvelle.test/training' : null,
        location: modality === 'onsite' ? 'Madrid, first floor' : null,
      })
      materials.add({
        ...material,
        session_id: session.id,
        file_id: storeFile(platform, sheet).id,
        title: `${title}: slides`,
      })
      for (const { access_id } of memberships.filter(({ training_id }) => training_id === course.id)) {
        attendances.add({ session_id: session.id, access_id, status })
      }
    }
  }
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
