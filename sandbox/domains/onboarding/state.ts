import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { people } from '../people/state'

export interface Onboarding {
  id: number
  employee_id: number
  /** What the company goes through with everybody who joins, as it runs for this one. */
  materialized_process: {
    id: number
    process: { id: number }
    status: 'running' | 'finalized' | 'archived'
  }
}

const PROCESS = { id: 12501 }

/** Everybody goes through a process of their own. */
export const processIdOf = (employeeId: number) => 100 + employeeId

/** Whoever has no regular access yet is being onboarded, and so is the newcomer, who has it already. */
export const onboardings = defineState(platform => {
  const all = new Table<Onboarding>(12001)
  const { employees, newcomer } = people(platform)
  for (const { id, has_regular_access } of employees.all) {
    if (!has_regular_access || id === newcomer.id) {
      const materialized_process = { id: processIdOf(id), process: PROCESS, status: 'running' } as const
      all.add({ employee_id: id, materialized_process })
    }
  }
  return { all }
})
