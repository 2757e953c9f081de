import { found, refuse } from '../../core/answer'
import { connection, type Paging } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import type { Employee } from '../../domains/people/records'
import { badges } from './state'

const badgesOf = (call: Call, { id }: Employee) =>
  badges(call).all.filter(({ employee_id }) => employee_id === id)

export const domain: Domain = {
  routes: {
    'GET /badges': call => badgesOf(call, call.me.employee),
    'DELETE /badges/:id': call => {
      const badge = found(badges(call).all.get(call.params.number('id')), 'badge')
      if (badge.employee_id !== call.me.employee.id) refuse(403, 'This badge is somebody else’s')
      badges(call).all.remove(badge.id)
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
      badgesConnection: (employee: Employee, paging: Paging, call) =>
        connection(badgesOf(call, employee), paging),
    },
  },
}
