import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { employeeStore } from '@/data/stores/people'
import { type CustomFieldFailure, describeFailures, useEmployeeActions } from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import type { useProfileRights } from './useProfileRights'

interface Saving extends Pick<EmployeeFormProps, 'currentEmployee'> {
  rights: ReturnType<typeof useProfileRights>
  saveCustomFields: (changes: FormValues) => Promise<CustomFieldFailure[]>
}

/** What of the changes belongs to the employee's own record. */
function ofEmployee(changes: FormValues, rights: Saving['rights']) {
  const mayChange = {
    managerId: rights.canEditManager,
    timeoffManagerId: rights.canEditManager,
    locationId: rights.canEditLocation,
    companyIdentifier: rights.canEditIdentifier,
  }
  const allowed = Object.entries(mayChange).filter(([name, isAllowed]) => isAllowed && name in changes)
  return Object.fromEntries(allowed.map(([name]) => [name, changes[name]]))
}

/**
 * Saves the company's own fields, then the platform's. Takes only what was changed: the rest would undo what others have
 * changed meanwhile. Answers whether all of it was saved; the person is told.
 */
export function useSaveProfile({ currentEmployee: { id }, rights, saveCustomFields }: Saving) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { updateEmployee } = useEmployeeActions()

  return async (changes: FormValues): Promise<boolean> => {
    log(logEvents.settings.saveProfile, { profile_type: 'profile' })
    try {
      const failures = await saveCustomFields(changes)
      if (failures.length > 0) {
        showToast(describeFailures(failures), 'error')
        return false
      }
      const ownChanges = ofEmployee(changes, rights)
      if (id && Object.keys(ownChanges).length > 0) {
        if (!(await updateEmployee({ id, ...ownChanges }))) throw new Error('The employee was not updated')
        void employeeStore()
          .fetchCurrent()
          .catch(() => undefined) // clocking in asks it for the workplace
      }
      showToast(t('screens.profile.messages.save_success'), 'success')
      return true
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'The profile could not be saved' })
      showToast(t('screens.profile.messages.save_error'), 'error')
      return false
    }
  }
}
