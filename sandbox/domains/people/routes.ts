import { found, refuse } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { mayManage } from '../rights/relation'
import { colleagues } from './directory'
import { presentAccess, presentEmployee } from './present'
import type { Employee } from './records'
import { people } from './state'

const accessesOfCompany = (call: Call) =>
  people(call).accesses.filter(({ company_id }) => company_id === call.me.company.id)

const findEmployee = (call: Call) =>
  found(
    colleagues(call).find(({ id }) => id === call.params.number('id')),
    'employee',
  )

/** What people change about themselves through the REST side; the rest goes through GraphQL. */
const EDITABLE: (keyof Employee)[] = ['pronouns', 'preferred_name', 'irpf', 'phone_number', 'nationality']

function updateEmployee(call: Call) {
  const employee = findEmployee(call)
  if (!mayManage(call, employee)) refuse(403, 'You may not change this person’s data')
  const changes = EDITABLE.filter(name => call.body.has(name)).map(name => [name, call.body.values[name]])
  Object.assign(employee, Object.fromEntries(changes))
  return presentEmployee(call, employee)
}

export const peopleRoutes: Routes = {
  'GET /accesses': call => accessesOfCompany(call).map(access => presentAccess(call, access)),
  'GET /accesses/me': call => presentAccess(call, call.me.access),
  'GET /accesses/:id': call =>
    presentAccess(
      call,
      found(
        accessesOfCompany(call).find(({ id }) => id === call.params.number('id')),
        'access',
      ),
    ),

  'GET /employees': call => colleagues(call).map(employee => presentEmployee(call, employee)),
  'GET /employees/me': call => presentEmployee(call, call.me.employee),
  'GET /employees/:id': call => presentEmployee(call, findEmployee(call)),
  'PUT /employees/:id': updateEmployee,
  'PATCH /employees/:id': updateEmployee,

  'GET /memberships': call => colleagues(call).flatMap(employee => describeMemberships(call, employee)),
}

export const describeMemberships = (call: Call, { id, team_ids, job_title }: Employee) =>
  team_ids.map((team_id, index) => ({
    id: id * 10 + index,
    employee_id: id,
    team_id,
    lead: /^Head|manager$/.test(job_title),
  }))
