import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { fetchBootstrap } from '@/data/context'
import { employeeStore } from '@/data/stores/people'
import { type PersonalChanges, usePersonalRequests } from '@/modules/personal_data'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import type { PersonalValues } from './personalSchema'

/** Sends every record its changes, all at once. Answers whether all of them were saved; the person is told. */
export function useSavePersonalData({
  employeeDetails: { id, country },
  currentEmployee,
}: Pick<EmployeeFormProps, 'employeeDetails' | 'currentEmployee'>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const startRequests = usePersonalRequests({ employee: currentEmployee, country })

  return async (values: PersonalValues, changes: PersonalChanges): Promise<boolean> => {
    void log(logEvents.settings.saveProfile, { profile_type: 'personal' })
    const outcomes = await Promise.allSettled(startRequests(values, changes))
    // Other screens greet by the new name, and read the other record.
    const hasNewName = 'firstName' in changes || 'lastName' in changes
    void Promise.allSettled([hasNewName && fetchBootstrap(), employeeStore().getEmployee(id)])

    const isSaved = outcomes.every(outcome => outcome.status === 'fulfilled' && outcome.value)
    for (const outcome of outcomes) {
      if (outcome.status === 'rejected')
        ErrorLogger.trackError(outcome.reason, { hint: 'Personal data could not be saved' })
    }
    if (isSaved) showToast(t('screens.profile.messages.save_success'), 'success')
    else showToast(t('screens.profile.messages.save_error'), 'error')
    return isSaved
  }
}
