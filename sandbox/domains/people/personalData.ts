/*
 * Serves the REST routes for genders, identifier types, tax residences and payroll identifiers.
 * The first two are derived from fixed lists and the company's countries; the last two are kept in
 * a state of their own, apart from the employee record. Reading tax residences goes through
 * `subjectOf`, and saving either kind through `editedOf`, which adds the right to edit on top of
 * it. One save function serves POST, PUT and PATCH, and whether a record is already known decides
 * between adding and changing.
 */
import type { TaxResidence } from '@/data/stores/contracts'
import type { Gender, LegalGender } from '@/modules/personal_data/records/genders'
import type { Identifier } from '@/modules/personal_data/records/identifiers'
import type { IdentifierType } from '@/modules/personal_data/records/identifierTypes'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse, refuseFields } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { translate } from '../../core/texts'
import { company } from '../company/state'
import { employeePermissions } from '../rights/employeePermissions'
import { mayManage } from '../rights/relation'
import { colleagues, managed } from './directory'
import type { Employee } from './records'
import { people } from './state'

/**
 * The first records hang on the person with the key `commuter`. Ids are looked up by key instead
 * of written down, so the people have to be there first, and renaming that key breaks this state.
 */
const payrollData = defineState(platform => {
  const taxResidences = new Table<AppRecord<TaxResidence>>(4801)
  /** What a country's payroll knows somebody by. Whoever moves to another one has a record in each. */
  const identifiers = new Table<AppRecord<Identifier>>(4901)
  const idOf = (key: string) => found(people(platform).findByKey(key)).id
  taxResidences.add({ employee_id: idOf('commuter'), is_resident: false })
  identifiers.add({
    employee_id: idOf('commuter'),
    country: 'pt',
    tax_id: '245 781 903',
    social_security_number: '11023456789',
  })
  return { taxResidences, identifiers }
})

/**
 * The order matters: ids are the position plus one, and `gendersIn` keeps the first two for
 * countries other than Germany. A new gender belongs at the end, or the existing ids shift.
 */
const GENDERS = ['female', 'male', 'non binary'].map((name, index) => ({
  id: index + 1,
  name,
})) satisfies AppRecord<Gender>[]

/** Each country's law knows its own genders. */
const gendersIn = (country: string) => (country === 'de' ? GENDERS : GENDERS.slice(0, 2))

/**
 * Looked up by the country in the query, or else by that of the caller's company. A country
 * without an entry, such as `pt`, gets an empty list.
 */
const IDENTIFIER_TYPES: Record<string, AppRecord<IdentifierType>[]> = {
  es: [
    { slug: 'dni', label: 'DNI' },
    { slug: 'nie', label: 'NIE' },
    { slug: 'passport', label: 'Passport' },
  ],
  de: [
    { slug: 'personalausweis', label: 'Personalausweis' },
    { slug: 'passport', label: 'Passport' },
  ],
  fr: [
    { slug: 'carte_identite', label: 'Carte nationale d’identité' },
    { slug: 'passport', label: 'Passport' },
  ],
  it: [
    { slug: 'codice_fiscale', label: 'Codice fiscale' },
    { slug: 'passport', label: 'Passport' },
  ],
  br: [{ slug: 'cpf', label: 'CPF' }],
}

/**
 * Without an id, the caller is meant. Somebody outside the company isn't found, while a colleague
 * whom the caller may not manage is refused with 403.
 */
function subjectOf(call: Call, id: number | undefined): Employee {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === (id ?? call.me.employee.id)),
    'employee',
  )
  return mayManage(call, employee) ? employee : refuse(403, 'You may not see this person’s data')
}

/** Whose record is written: the given one's, or that of whom a new one is for. */
function editedOf(call: Call, known: { employee_id: number } | undefined): number {
  // The owner of a known record comes before the one in the body, so a change can't move a record
  // to another employee.
  const employee = subjectOf(call, known?.employee_id ?? call.body.number('employee_id'))
  if (!employeePermissions(call, employee).personal.edit) refuse(403, 'You may not change this person’s data')
  return employee.id
}

function saveTaxResidence(call: Call) {
  const { taxResidences } = payrollData(call)
  const known = taxResidences.get(call.params.number('id'))
  // Checked before anything is added, so that a refused request leaves no empty record behind.
  const employee_id = editedOf(call, known)
  const record = known ?? taxResidences.add({ employee_id, is_resident: null })
  record.is_resident = call.body.flag('is_resident') ?? null
  return record
}

function saveIdentifier(call: Call) {
  const { body, params } = call
  const { identifiers } = payrollData(call)
  const known = identifiers.get(params.number('id'))
  const employee_id = editedOf(call, known)
  // A change may leave the country out and keep the known one; a new identifier must name it. This
  // is settled before the record is added, so a missing country adds nothing.
  const country = body.text('country') ?? known?.country
  if (!country) return refuseFields({ country: ['is missing'] })
  const record =
    known ?? identifiers.add({ employee_id, country, tax_id: null, social_security_number: null })
  record.country = country
  for (const name of ['tax_id', 'social_security_number'] as const) {
    // Asks whether the field was sent at all: one that is absent keeps its value, and one sent
    // without a text becomes null.
    if (body.has(name)) record[name] = body.text(name) ?? null
  }
  return record
}

/**
 * Ids of legal genders combine entity and gender: entity 12 and gender 2 give 122. They stay
 * distinct as long as gender ids have a single digit.
 */
export const personalDataRoutes: Routes = {
  'GET /genders': () => GENDERS,
  'GET /legal_genders': call =>
    company(call).legalEntities.all.flatMap(({ id, country }) =>
      gendersIn(country).map(gender => ({
        id: id * 10 + gender.id,
        legal_entity_id: id,
        gender_id: gender.id,
      })),
    ) satisfies AppRecord<LegalGender>[],
  'GET /identifier_types': call =>
    translate(call, IDENTIFIER_TYPES[call.query.text('country') ?? call.me.company.country] ?? []),

  'GET /payroll/tax_residences': call => {
    const { id } = subjectOf(call, call.query.number('employee_id'))
    return payrollData(call).taxResidences.filter(({ employee_id }) => employee_id === id)
  },
  'POST /payroll/tax_residences': saveTaxResidence,
  'PUT /payroll/tax_residences/:id': saveTaxResidence,
  'PATCH /payroll/tax_residences/:id': saveTaxResidence,

  'GET /payroll_employees/identifiers': call => {
    // Ids of people whom the caller may not manage drop out silently, where the route for tax
    // residences refuses the request.
    const asked = managed(call, call.query.numbers('employees_ids')).map(({ id }) => id)
    const country = call.query.text('country')
    return payrollData(call).identifiers.filter(
      record => asked.includes(record.employee_id) && (!country || record.country === country),
    )
  },
  'POST /payroll_employees/identifiers': saveIdentifier,
  'PUT /payroll_employees/identifiers/:id': saveIdentifier,
  'PATCH /payroll_employees/identifiers/:id': saveIdentifier,
}
