/*
 * Builds the projects that a platform starts with, the places people have in them, and an empty
 * table of time records. The people's state is read while this one is being built, so it must not
 * depend on projects in turn.
 */
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { CLOCKING_PEOPLE } from '../people/clockingPeople'
import { people } from '../people/state'

interface Project {
  id: number
  name: string
  status: 'active' | 'closed'
  /**
   * Subprojects are looked up by id across all projects, so a new one must not reuse an id from
   * another project.
   */
  subprojects: { id: number; name: string }[]
}

/** Somebody's place in a project. */
export interface Worker {
  id: number
  employee_id: number
  project_id: number
  assigned: boolean
}

/** The project that a clocked stretch of time is booked on. */
interface TimeRecord {
  id: number
  attendance_shift_id: number
  project_worker_id: number
  subproject_id: number | null
}

export const projects = defineState(platform => {
  const all = new Table<Project>(2901)
  const workers = new Table<Worker>(2951)
  const timeRecords = new Table<TimeRecord>(2991)
  all.add({
    name: 'Christmas bread',
    status: 'active',
    subprojects: [
      { id: 1, name: 'Recipe' },
      { id: 2, name: 'Packaging' },
    ],
  })
  all.add({ name: 'New shop in La Palma', status: 'active', subprojects: [] })
  all.add({ name: 'Old oven', status: 'closed', subprojects: [] })
  const { personas, employees, findByKey } = people(platform)
  // True only for clocking people outside the three listed keys. A persona who isn't among the
  // clocking people does get projects.
  const isWithoutProjects = (key: string) =>
    !['projects', 'timesheet', 'german'].includes(key) && CLOCKING_PEOPLE.some(person => person.key === key)
  // Personas and employees are matched by e-mail address.
  const signIn = new Set(personas.filter(({ key }) => !isWithoutProjects(key)).map(({ email }) => email))
  const former = findByKey('spender') // has left them, with an expense still on one
  for (const employee of employees.filter(({ email }) => signIn.has(email))) {
    // Each chosen employee gets a row in all three projects, the closed one included, so two
    // employees make six rows.
    for (const project of all.all)
      workers.add({ employee_id: employee.id, project_id: project.id, assigned: employee !== former })
  }
  return { all, workers, timeRecords }
})
