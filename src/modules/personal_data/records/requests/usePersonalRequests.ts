import { getCurrentEmployeeId, getCurrentEmployeeLegalEntityCountry, useAccessActions } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { EmployeeSettingsDocument } from '@/data/graphql/generated/operations/EmployeeSettings'
import { asOneChange, hasSucceeded } from '@/data/http'
import { taxResidencesStore } from '@/data/stores/contracts'
import type { EmployeeModel } from '@/data/stores/people'

import { fetchLegalEntityOf } from '../fetchLegalEntityOf'
import { identifierStore } from '../identifiers'
import { type BankAccount, type PersonalChanges, sortChanges, toWholeAccount } from './sortChanges'
import { type Countries, NUMBER_FIELDS, sortNumbers } from './sortNumbers'
import { useEmployeeActions } from './useEmployeeActions'

async function saveOwnRecord(employee: EmployeeModel, changes: { pronouns?: string | null; irpf?: number }) {
  return hasSucceeded(await employee.save(changes, { patch: true }))
}

/**
 * The account as it is to be. A bank code alone joins the IBAN that the platform has by now: somebody may have given another
 * since the form was opened, and the salary would go to the old one.
 */
async function findAccount(employeeId: number, changes: BankAccount) {
  if (changes.format) return toWholeAccount(changes)
  const { employees } = await fetchQuery(EmployeeSettingsDocument, { id: employeeId })
  const { bankNumber, bankNumberFormat } = employees?.employee ?? {}
  const isIban = !bankNumberFormat || bankNumberFormat === 'iban' // an old account may have no format
  return isIban ? toWholeAccount({ accountNumber: bankNumber, format: 'iban', ...changes }) : undefined
}

/** The platform adds one more record whenever it is sent a new one, so it is asked first whether there is one already. */
async function saveTaxResidence(employee: EmployeeModel, changes: { is_resident?: boolean }) {
  const data = { employee_id: employee.id }
  if (!employee.taxResidence) await taxResidencesStore().fetch({ data })
  const known = employee.taxResidence
  const answer = known
    ? known.save(changes, { patch: true })
    : taxResidencesStore().create({ ...data, ...changes })
  return hasSucceeded(await answer)
}

const fetchCountryOfEmployment = async (employeeId: number) =>
  employeeId === getCurrentEmployeeId()
    ? getCurrentEmployeeLegalEntityCountry()
    : (await fetchLegalEntityOf(employeeId))?.country

async function saveNumbers(
  employeeId: number,
  values: PersonalChanges,
  changes: PersonalChanges,
  countries: Omit<Countries, 'employedIn'>,
) {
  const employedIn = await fetchCountryOfEmployment(employeeId)
  const records = sortNumbers(values, changes, { ...countries, employedIn })
  const outcomes = await Promise.all(records.map(record => identifierStore().saveOf(employeeId, record)))
  return outcomes.every(Boolean)
}

interface Subject {
  /** Whose data they are; not always the signed-in person. */
  employee: EmployeeModel | null | undefined
  /** Where that person lives. */
  country: string | undefined
}

/**
 * Tells every record about somebody what was changed in a form, and returns the requests, all of them under way. Each
 * says whether the platform has done it. `values` are what belongs together with the changes, such as all numbers.
 * A new country that another form saves at the same time is `movesTo`.
 */
export function usePersonalRequests({ employee: subject, country: livesIn }: Subject) {
  const { updateAccess } = useAccessActions(subject?.get('access_id'))
  const { updateEmployee, updateBanking } = useEmployeeActions()

  const saveBankAccount = async (employeeId: number, changes: BankAccount) => {
    const account = await findAccount(employeeId, changes)
    return !!account && updateBanking({ ...account, employeeId })
  }

  return (
    values: PersonalChanges,
    changes: PersonalChanges,
    movesTo: unknown = changes.country,
  ): Promise<boolean>[] => {
    const id = subject?.id
    if (!subject || !id) throw new Error('Nobody is there whose data could be saved')
    const { names, employee, bankAccount, ownRecord, taxResidence } = sortChanges(changes)
    const hasNumbers = NUMBER_FIELDS.some(field => changes[field] !== undefined)
    return [
      bankAccount && asOneChange(() => saveBankAccount(id, bankAccount)),
      names && updateAccess(names),
      employee && updateEmployee({ ...employee, id }),
      hasNumbers ? saveNumbers(id, values, changes, { livesIn, movesTo }) : undefined,
      ownRecord && saveOwnRecord(subject, ownRecord),
      taxResidence && saveTaxResidence(subject, taxResidence),
    ].filter(request => request !== undefined)
  }
}
