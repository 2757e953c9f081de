/*
 * Joins the leave and balance routes with the resolvers for leaves, their types and the holidays
 * of a location. Leaves are read from leaveState and narrowed to the caller's colleagues; the
 * employee and type of each one are then looked up by its ids, and the type is held back where
 * neither its visibility nor the caller's rights allow it.
 */
import type { Domain } from '../../core/domain'
import { translate } from '../../core/texts'
import { colleagues } from '../people/directory'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'
import { balanceRoutes } from './balanceRoutes'
import { holidaysOf } from './calendar'
import { leaveRoutes } from './leaveRoutes'
import { leaveState } from './leaves'
import { timeoffPolicies } from './policies'
import type { Leave } from './records'

export const domain: Domain = {
  seedAtStart: [leaveState],
  routes: { ...leaveRoutes, ...balanceRoutes },
  resolvers: {
    timeoff: {
      leaves: (
        _source,
        { approved, from, to }: { approved?: boolean | null; from: string; to: string },
        call,
      ) => {
        // Null or missing approved means no filter, and only then do undecided leaves show up.
        // from and to are cut to the day because leaves store days without a time.
        const ids = new Set(colleagues(call).map(({ id }) => id))
        return leaveState(call).leaves.filter(
          leave =>
            ids.has(leave.employee_id) &&
            (approved == null || leave.approved === approved) &&
            leave.start_on <= to.slice(0, 10) &&
            (leave.finish_on === null || leave.finish_on >= from.slice(0, 10)),
        )
      },
    },

    TimeoffLeave: {
      employee: ({ employee_id }: Leave, _args, call) =>
        colleagues(call).find(({ id }) => id === employee_id) ?? null,
      // Why somebody is away is for everybody to know only with types that say so.
      leaveType: ({ employee_id, leave_type_id }: Leave, _args, call) => {
        const type = timeoffPolicies(call).types.get(leave_type_id)
        const employee = people(call).employees.get(employee_id)
        // A type that isn't found gives null too, just like a hidden one.
        const isKnown = type && (type.visibility || (employee && mayManage(call, employee)))
        return isKnown ? translate(call, type) : null
      },
    },

    LocationsLocation: {
      companyHolidays: ({ id }: { id: number }, _args, call) => translate(call, holidaysOf(call, id)),
    },
  },
}
