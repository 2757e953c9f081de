import type { Call } from '../../core/domain'
import type { Employee } from '../people/records'
import { people } from '../people/state'

/** What the caller is to somebody; every right on a record follows from it. */
interface Relation {
  /** The caller looks at themselves. */
  isSelf: boolean
  /** The caller is their manager, or a manager of their manager. */
  isManager: boolean
  /** The caller runs the company that they work in. */
  isAdmin: boolean
}

export function relationTo(call: Call, employee: Employee): Relation {
  const { me } = call
  return {
    isSelf: employee.id === me.employee.id,
    isManager: managersOf(call, employee).includes(me.employee.id),
    isAdmin: me.access.role === 'admin' && employee.company_id === me.company.id,
  }
}

export function managersOf(call: Call, employee: Employee): number[] {
  const chain: number[] = []
  let next = employee.manager_id
  while (next !== null && !chain.includes(next)) {
    chain.push(next)
    next = people(call).employees.get(next)?.manager_id ?? null
  }
  return chain
}

/** Sees and changes what belongs to them: they themselves, those above them, and the company's administrators. */
export function mayManage(call: Call, employee: Employee) {
  const { isSelf, isManager, isAdmin } = relationTo(call, employee)
  return isSelf || isManager || isAdmin
}

/** Knows what they earn and how long they work. Who leads a team doesn't, unless it's their own contract. */
export function maySeePay(call: Call, employee: Employee) {
  const { isSelf, isAdmin } = relationTo(call, employee)
  return isSelf || isAdmin
}

/** Decides about them: never about oneself, unless nobody stands above. */
export function mayDecide(call: Call, employee: Employee) {
  const { isSelf, isManager, isAdmin } = relationTo(call, employee)
  return isManager || (isAdmin && !isSelf) || (isAdmin && employee.manager_id === null)
}
