import { daysFromToday } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { people } from '../../domains/people/state'

/** In the app's own words where it has the record: `interface Badge extends BadgeAttributes { employee_id: number }`. */
export interface Badge {
  id: number
  employee_id: number
  name: string
  colour: string
  is_thanked: boolean
  won_on: string
}

export const badges = defineState(platform => {
  const all = new Table<Badge>(70001) // ids of their own, so that mixing two kinds up finds nobody
  for (const { id } of people(platform).employees.all) {
    all.add({
      employee_id: id,
      name: 'First loaf',
      colour: 'gold',
      is_thanked: false,
      won_on: daysFromToday(platform, -3),
    })
  }
  return { all }
})
