import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { fetchBootstrap, useAccessActions, useCurrentAccessId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { taxResidencesStore } from '@/data/stores/contracts'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
import { identifierStore } from '@/modules/personal_data'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import { rememberBankAccount } from '../records/settings/rememberBankAccount'
import { useEmployeeActions } from '../records/settings/useEmployeeActions'
import type { PersonalValues } from './personalSchema'
import { type PersonalChanges, sortChanges } from './sortChanges'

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

/** Sends every record its changes, all at once. Answers whether all of them were saved; the person is told. */
export function useSavePersonalData({
  employeeDetails,
  currentEmployee,
}: Pick<EmployeeFormProps, 'employeeDetails' | 'currentEmployee'>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { updateAccess } = useAccessActions(useCurrentAccessId())
  const { updateEmployee, updateBanking } = useEmployeeActions()
  const { id, country } = employeeDetails

  return async (values: PersonalValues, changes: PersonalChanges): Promise<boolean> => {
    void log(logEvents.settings.saveProfile, { profile_type: 'personal' })
    const { names, employee, identifiers, bankAccount, ownRecord, taxResidence } = sortChanges(
      values,
      changes,
      country,
    )
    const outcomes = await Promise.allSettled([
      bankAccount && updateBanking({ ...bankAccount, employeeId: id }),
      names && updateAccess(names),
      employee && updateEmployee({ ...employee, id }),
      identifiers && identifierStore().saveOf(id, identifiers),
      ownRecord && saveOwnRecord(currentEmployee, ownRecord),
      taxResidence && saveTaxResidence(currentEmployee, taxResidence),
    ])
    const [banking] = outcomes
    if (bankAccount && banking.status === 'fulfilled' && banking.value) {
      rememberBankAccount({ ...bankAccount, employeeId: id })
    }
    // Other screens greet by the new name, and read the other record.
    void Promise.allSettled([names && fetchBootstrap(), employeeStore().getEmployee(id)])

    const isSaved = outcomes.every(outcome => outcome.status === 'fulfilled' && outcome.value !== false)
    for (const outcome of outcomes) {
      if (outcome.status === 'rejected')
        ErrorLogger.trackError(outcome.reason, { hint: 'Personal data could not be saved' })
    }
    if (isSaved) showToast(t('screens.profile.messages.save_success'), 'success')
    else showToast(t('screens.profile.messages.save_error'), 'error')
    return isSaved
  }
}
