/*
 * Answers the REST calls that read accesses, employees and memberships, and those that write an
 * employee's personal fields. A handler takes its records from the caller's own access and
 * employee, from the accesses of the caller's company or from the colleagues, and passes accesses
 * and employees through the present functions before they go out. Memberships aren't stored: they
 * are worked out from the employees' teams at each call.
 */
import type { MembershipModel } from '@/data/stores/people'
import type { AppRecord } from '../../core/appRecord'
import { found } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { changeEmployee } from './changeEmployee'
import { colleagues } from './directory'
import { PRIVATE, presentAccess, presentEmployee } from './present'
import type { Employee } from './records'
import { people } from './state'

const accessesOfCompany = (call: Call) =>
  people(call).accesses.filter(({ company_id }) => company_id === call.me.company.id)

/**
 * Reading and updating both look the id up among the colleagues, so an id outside that list is
 * treated as not found, even if the table has it.
 */
const findEmployee = (call: Call) =>
  found(
    colleagues(call).find(({ id }) => id === call.params.number('id')),
    'employee',
  )

/** What the REST side writes: everything personal. A client that sends its whole record writes all of it. */
const PERSONAL: (keyof Employee)[] = [
  ...PRIVATE,
  'country',
  'gender',
  'nationality',
  'phone_number',
  'preferred_name',
  'pronouns',
]

function updateEmployee(call: Call) {
  // Goes through PERSONAL and not through the body, so a name that isn't in that list is dropped
  // without an error. Fields that weren't sent are left out rather than passed on as undefined,
  // for PUT as for PATCH.
  const sent = PERSONAL.filter(name => call.body.has(name)).map(name => [name, call.body.values[name]])
  return presentEmployee(call, changeEmployee(call, findEmployee(call), Object.fromEntries(sent)))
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

/**
 * The id is made from the employee's: 4002 with two teams gives 40020 and 40021, which stays
 * unique up to ten teams each. Somebody without a team yields nothing. A job that starts with
 * "Head" or ends in "manager" leads, such as Head baker or Shop manager; the case of the letters
 * counts.
 */
export const describeMemberships = (call: Call, { id, team_ids, job_title }: Employee) =>
  team_ids.map((team_id, index) => ({
    id: id * 10 + index,
    employee_id: id,
    team_id,
    lead: /^Head|manager$/.test(job_title),
  })) satisfies AppRecord<MembershipModel>[]
