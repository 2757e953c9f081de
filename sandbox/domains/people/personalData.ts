import { found, refuse } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { mayManage } from '../rights/relation'
import { colleagues } from './directory'
import type { Employee } from './records'

interface TaxResidence {
  id: number
  employee_id: number
  is_resident: boolean | null
}

interface Identifier {
  id: number
  employee_id: number
  tax_id: string | null
  social_security_number: string | null
}

const payrollData = defineState(() => ({
  taxResidences: new Table<TaxResidence>(4801),
  identifiers: new Table<Identifier>(4901),
}))

const GENDERS = ['female', 'male', 'non binary'].map((name, index) => ({ id: index + 1, name }))

const IDENTIFIER_TYPES: Record<string, { slug: string; label: string }[]> = {
  es: [
    { slug: 'dni', label: 'DNI' },
    { slug: 'nie', label: 'NIE' },
    { slug: 'passport', label: 'Passport' },
  ],
  br: [{ slug: 'cpf', label: 'CPF' }],
}

function subjectOf(call: Call, id: number | undefined): Employee {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === (id ?? call.me.employee.id)),
    'employee',
  )
  return mayManage(call, employee) ? employee : refuse(403, 'You may not see this person’s data')
}

/** One record for each employee: saving it a second time changes the first. */
function saveTaxResidence(call: Call) {
  const { taxResidences } = payrollData(call)
  const known = taxResidences.get(call.params.number('id'))
  const { id: employee_id } = subjectOf(call, known?.employee_id ?? call.body.number('employee_id'))
  const record =
    known ??
    taxResidences.find(candidate => candidate.employee_id === employee_id) ??
    taxResidences.add({ employee_id, is_resident: null })
  record.is_resident = call.body.flag('is_resident') ?? null
  return record
}

function saveIdentifier(call: Call) {
  const { identifiers } = payrollData(call)
  const known = identifiers.get(call.params.number('id'))
  const { id: employee_id } = subjectOf(call, known?.employee_id ?? call.body.number('employee_id'))
  const record =
    known ??
    identifiers.find(candidate => candidate.employee_id === employee_id) ??
    identifiers.add({ employee_id, tax_id: null, social_security_number: null })
  if (call.body.has('tax_id')) record.tax_id = call.body.text('tax_id') ?? null
  if (call.body.has('social_security_number')) {
    record.social_security_number = call.body.text('social_security_number') ?? null
  }
  return record
}

export const personalDataRoutes: Routes = {
  'GET /genders': () => GENDERS,
  'GET /legal_genders': call =>
    company(call).legalEntities.all.flatMap(({ id }) =>
      GENDERS.slice(0, 2).map(gender => ({
        id: id * 10 + gender.id,
        legal_entity_id: id,
        gender_id: gender.id,
      })),
    ),
  'GET /identifier_types': call =>
    IDENTIFIER_TYPES[call.query.text('country') ?? call.me.company.country] ?? [],

  'GET /payroll/tax_residences': call => {
    const { id } = subjectOf(call, call.query.number('employee_id'))
    return payrollData(call).taxResidences.filter(({ employee_id }) => employee_id === id)
  },
  'POST /payroll/tax_residences': saveTaxResidence,
  'PUT /payroll/tax_residences/:id': saveTaxResidence,
  'PATCH /payroll/tax_residences/:id': saveTaxResidence,

  'GET /payroll_employees/identifiers': call => {
    const { id } = subjectOf(call, call.query.number('employee_id'))
    return payrollData(call).identifiers.filter(({ employee_id }) => employee_id === id)
  },
  'POST /payroll_employees/identifiers': saveIdentifier,
  'PUT /payroll_employees/identifiers/:id': saveIdentifier,
  'PATCH /payroll_employees/identifiers/:id': saveIdentifier,
}
