import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { people } from '../people/state'

interface Onboarding {
  id: number
  employee_id: number
  /** What the company goes through with everybody who joins, as it runs for this one. */
  materialized_process: { id: number; status: 'running' | 'finalized' | 'archived' }
}

/** Whoever has no regular access yet is being onboarded. */
export const onboardings = defineState(platform => {
  const all = new Table<Onboarding>(12001)
  for (const { id, has_regular_access } of people(platform).employees.all) {
    if (!has_regular_access)
      all.add({ employee_id: id, materialized_process: { id: 100 + id, status: 'running' } })
  }
  return { all }
})
