/*
 * Serves the REST side of companies: which ones the caller belongs to, switching between them, and
 * the legal entities of the current one. A switch is stored in the session as the id of a seat,
 * not of a company.
 */
import type { CompanyModel, LegalEntityModel } from '@/data/stores/people'
import type { AppRecord } from '../../core/appRecord'
import { found } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { people } from '../people/state'
import { company } from './state'

/** The caller's seats, one for each company that they belong to. */
const seats = (call: Call) => people(call).accesses.filter(({ user_id }) => user_id === call.me.user.id)

export const companyRoutes: Routes = {
  'GET /companies': call =>
    seats(call).flatMap(({ company_id }) => {
      const { companies } = company(call)
      const record = companies.get(company_id)
      // The empty array makes flatMap drop a seat whose company is not in the table.
      return record ? [{ ...record, current: record.id === call.me.company.id }] : []
    }) satisfies AppRecord<CompanyModel>[],

  'POST /companies/:id/select_current': call => {
    const id = call.params.number('id')
    // Searching only the caller's own seats keeps them from switching to a company they do not
    // belong to.
    const seat = found(
      seats(call).find(({ company_id }) => company_id === id),
      'company',
    )
    call.session.accessId = seat.id
    return { id, current: true }
  },

  'GET /legal_entities': call => {
    // Without an employee the company's legal entities all come back; with one, only the entity
    // that employs them.
    const employee = people(call).employees.get(call.query.number('employee_id'))
    return company(call).legalEntities.filter(
      ({ id, company_id }) =>
        company_id === call.me.company.id && (!employee || employee.legal_entity_id === id),
    ) satisfies AppRecord<LegalEntityModel>[]
  },
}
