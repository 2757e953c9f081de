import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { fetchBootstrap } from '@/data/context'
import { employeeStore } from '@/data/stores/people'
import { type PersonalChanges, usePersonalRequests, withWholeAccount } from '@/modules/personal_data'
import { useFormSubmit } from '@/orlim/organisms/form/useFormSubmit'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import type { PersonalValues } from './personalSchema'

/** Sends every record its changes, all at once. Answers whether all of them were saved; the person is told. */
export function useSavePersonalData({
  employeeDetails: { id, country },
  currentEmployee,
}: Pick<EmployeeFormProps, 'employeeDetails' | 'currentEmployee'>) {
  const { t } = useTranslation()
  const startRequests = usePersonalRequests({ employee: currentEmployee, country })
  const { onSubmit } = useFormSubmit({
    successMessage: t('screens.profile.messages.save_success'),
    errorMessage: t('screens.profile.messages.save_error'),
    actions: (args: Parameters<typeof startRequests>) => startRequests(...args),
  })

  return async (values: PersonalValues, changes: PersonalChanges, taxedIn?: unknown): Promise<boolean> => {
    log(logEvents.settings.saveProfile, { profile_type: 'personal' })
    const isSaved = await onSubmit([values, withWholeAccount(changes, values), taxedIn])
    // Other screens greet by the new name, and read the other record.
    const hasNewName = 'firstName' in changes || 'lastName' in changes
    void Promise.allSettled([hasNewName && fetchBootstrap(), employeeStore().getEmployee(id)])
    return isSaved
  }
}
