/*
 * Finds employees for the caller, starting from those of the caller's own company, so that no
 * query reaches into another one. Conditions are joined by "and", and one that isn't given
 * restricts nothing. Names come from the access through `accessOf`, because the employee record
 * holds only a preferred name. What the caller may manage is a separate question, which `managed`
 * answers and `findEmployees` doesn't ask.
 */
import type { Call } from '../../core/domain'
import { day, localNow } from '../../core/dates'
import { managersOf, mayManage } from '../rights/relation'
import { accessOf } from './present'
import { fullName, type Employee } from './records'
import { people } from './state'

/** The forms in which the directory asks. */
export interface EmployeeQuery {
  accessIds?: number[] | null
  ids?: number[] | null
  teamIds?: number[] | null
  legalEntityIds?: number[] | null
  /** Direct reports of these. */
  managerIds?: number[] | null
  /** Everybody below the caller, however far. */
  onlyMyReportees?: boolean | null
  onlyActive?: boolean | null
  fullTextName?: string | null
  fuzzySearch?: string | null
  filter?: {
    /**
     * Used with `notEq: null`, which keeps those who have left by today. Somebody whose last day
     * is still ahead isn't among them.
     */
    terminatedOn?: { eq?: string | null; notEq?: string | null } | null
    timeoffManagerId?: { eq?: number | null } | null
    locationId?: { eq?: number | null } | null
  } | null
  sortOrder?: { field: string; order: string } | null
}

/**
 * Includes the caller and those who have left; drop the latter with `hasLeft` where they don't
 * belong.
 */
export const colleagues = (call: Call) =>
  people(call).employees.filter(({ company_id }) => company_id === call.me.company.id)

/** Those whose affairs the caller may see and change, among the given ones or all. */
export const managed = (call: Call, ids?: number[] | null) =>
  colleagues(call).filter(employee => (!ids || ids.includes(employee.id)) && mayManage(call, employee))

/**
 * The day of termination already counts as gone: with today's date in `terminated_on`, somebody
 * has left.
 */
export const hasLeft = (call: Call, { terminated_on }: Employee) =>
  terminated_on !== null && terminated_on <= day(localNow(call))

/** Accents and case don't count: "nunez" finds Núñez. */
const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

export function findEmployees(call: Call, query: EmployeeQuery): Employee[] {
  const { filter, onlyActive, onlyMyReportees } = query
  // Each word has to occur somewhere in the name, in whatever order, so "nun ana" finds Ana Núñez.
  // An empty search splits into one empty word, which every name contains, and so restricts
  // nothing.
  const words = plain(query.fuzzySearch ?? query.fullTextName ?? '').split(/\s+/)
  // No list lets everybody through, but an empty list nobody. One match is enough for somebody in
  // several teams.
  const isIn = (ids: number[] | null | undefined, ...wanted: number[]) =>
    !ids || wanted.some(id => ids.includes(id))
  const nameOf = (employee: Employee) => {
    const access = accessOf(call, employee)
    return access ? fullName(access) : ''
  }
  const found = colleagues(call).filter(employee => {
    const name = plain(`${nameOf(employee)} ${employee.preferred_name ?? ''}`)
    return (
      isIn(query.ids, employee.id) &&
      isIn(query.accessIds, employee.access_id) &&
      isIn(query.teamIds, ...employee.team_ids) &&
      isIn(query.managerIds, employee.manager_id ?? 0) &&
      isIn(query.legalEntityIds, employee.legal_entity_id) &&
      !(onlyActive && hasLeft(call, employee)) &&
      !(onlyMyReportees && !managersOf(call, employee).includes(call.me.employee.id)) &&
      fitsFilter(call, employee, filter) &&
      words.every(word => name.includes(word))
    )
  })
  if (query.sortOrder?.field !== 'fullName') return found
  const direction = query.sortOrder.order === 'desc' ? -1 : 1
  // Spanish collation puts ñ after n, and `direction` turns the comparison round for "desc".
  return found.sort((a, b) => direction * nameOf(a).localeCompare(nameOf(b), 'es'))
}

function fitsFilter(call: Call, employee: Employee, filter: EmployeeQuery['filter']) {
  const { terminatedOn, timeoffManagerId, locationId } = filter ?? {}
  return (
    !(terminatedOn && 'notEq' in terminatedOn && terminatedOn.notEq === null && !hasLeft(call, employee)) &&
    !(timeoffManagerId && timeoffManagerId.eq !== employee.timeoff_manager_id) &&
    !(locationId && locationId.eq !== employee.location_id)
  )
}
