import type { EmployeeCollection } from './people/employees'
import type { MembershipCollection } from './people/memberships'

/** Stores whose records are reached from records that they themselves need. */
interface Stores {
  employees: EmployeeCollection
  memberships: MembershipCollection
}

const accessors: { [Name in keyof Stores]?: () => Stores[Name] } = {}

/** A store's own file introduces it, so that records of other kinds reach it without importing it in a circle. */
export function introduceStore<Name extends keyof Stores>(name: Name, accessor: () => Stores[Name]) {
  accessors[name] = accessor as (typeof accessors)[Name]
}

/** Another kind's store; nothing while no part of the app has loaded it, since it then holds no records. */
export const otherStore = <Name extends keyof Stores>(name: Name): Stores[Name] | undefined =>
  accessors[name]?.()
