import { useAccessActions } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { taxResidencesStore } from '@/data/stores/contracts'
import type { EmployeeModel } from '@/data/stores/people'

import { identifierStore } from '../identifiers'
import { type PersonalChanges, sortChanges } from './sortChanges'
import { useEmployeeActions } from './useEmployeeActions'

async function saveOwnRecord(employee: EmployeeModel, changes: { pronouns?: string | null; irpf?: number }) {
  return hasSucceeded(await employee.save(changes, { patch: true }))
}

/** The platform adds one more record whenever it is sent a new one, so it is asked first whether there is one already. */
async function saveTaxResidence(employee: EmployeeModel, changes: { is_resident?: boolean | null }) {
  const data = { employee_id: employee.id }
  if (!employee.taxResidence) await taxResidencesStore().fetch({ data })
  const known = employee.taxResidence
  const answer = known
    ? known.save(changes, { patch: true })
    : taxResidencesStore().create({ ...data, ...changes })
  return hasSucceeded(await answer)
}

interface Subject {
  /** Whose data they are; not always the signed-in person. */
  employee: EmployeeModel | null | undefined
  /** Where that person lives. */
  country: string | undefined
}

/**
 * Tells every record about somebody what was changed in a form, and returns the requests, all of them under way. Each
 * says whether the platform has done it. `values` are what belongs together with the changes, such as the whole account.
 */
export function usePersonalRequests({ employee: subject, country }: Subject) {
  const { updateAccess } = useAccessActions(subject?.get('access_id'))
  const { updateEmployee, updateBanking } = useEmployeeActions()

  return (values: PersonalChanges, changes: PersonalChanges): Promise<boolean>[] => {
    const id = subject?.id
    if (!subject || !id) throw new Error('Nobody is there whose data could be saved')
    const { names, employee, identifiers, bankAccount, ownRecord, taxResidence } = sortChanges(
      values,
      changes,
      country,
    )
    return [
      bankAccount && updateBanking({ ...bankAccount, employeeId: id }),
      names && updateAccess(names),
      employee && updateEmployee({ ...employee, id }),
      identifiers && identifierStore().saveOf(id, identifiers),
      ownRecord && saveOwnRecord(subject, ownRecord),
      taxResidence && saveTaxResidence(subject, taxResidence),
    ].filter(request => request !== undefined)
  }
}
