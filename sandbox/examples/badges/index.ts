/*
 * Lets people keep badges of their own over REST and adds the badges of an employee to the GraphQL
 * schema. Both ways read the same table. Routes that change or delete a badge go through
 * findBadge, which checks the owner before anything is touched, and written fields pass through
 * readBadge.
 */
import { found, refuse, refuseFields } from '../../core/answer'
import { connection, type Paging } from '../../core/connection'
import { daysFromToday } from '../../core/dates'
import type { Call, Domain } from '../../core/domain'
import type { Employee } from '../../domains/people/records'
import { type Badge, badges } from './state'

const badgesOf = (call: Call, { id }: Employee) =>
  badges(call).all.filter(({ employee_id }) => employee_id === id)

/** The one that the path names, if it is the caller's own. */
function findBadge(call: Call) {
  const badge = found(badges(call).all.get(call.params.number('id')), 'badge')
  if (badge.employee_id !== call.me.employee.id) refuse(403, 'This badge is somebody else’s')
  return badge
}

/** What people may write; what they leave out stays as it was. */
function readBadge({ body }: Call, { name, colour }: Pick<Badge, 'name' | 'colour'>) {
  // The name is checked after the fallback is filled in: a new badge without one falls back to ''
  // and is refused, while a change of colour alone keeps the stored name and passes.
  const written = { name: body.text('name') ?? name, colour: body.text('colour') ?? colour }
  if (!written.name.trim()) refuseFields({ name: ['is missing'] })
  return written
}

export const domain: Domain = {
  routes: {
    'GET /badges': call => badgesOf(call, call.me.employee),
    'POST /badges': call =>
      badges(call).all.add({
        ...readBadge(call, { name: '', colour: 'gold' }),
        employee_id: call.me.employee.id,
        is_thanked: false,
        won_on: daysFromToday(call, 0),
      }),
    'PATCH /badges/:id': call => {
      const badge = findBadge(call)
      // The badge is changed in place and not saved again, so findBadge has to return the table's
      // own record. A refused name stops this before anything is assigned.
      return Object.assign(badge, readBadge(call, badge))
    },
    'POST /badges/:id/thank': call => Object.assign(findBadge(call), { is_thanked: true }),
    'DELETE /badges/:id': call => {
      badges(call).all.remove(findBadge(call).id)
    },
  },
  /** These belong into the app's own schema once the app asks for them. */
  schemaAdditions: `
    type Badge {
      id: Int!
      name: String!
      wonOn: ISO8601Date!
    }
    type BadgeConnection {
      nodes: [Badge!]!
      totalCount: Int!
    }
    extend type EmployeesEmployee {
      badgesConnection(after: String, first: Int): BadgeConnection!
    }
  `,
  resolvers: {
    EmployeesEmployee: {
      // These are the badges of the employee being resolved, not those of the caller as in the
      // routes.
      badgesConnection: (employee: Employee, paging: Paging, call) =>
        connection(badgesOf(call, employee), paging),
    },
  },
}
