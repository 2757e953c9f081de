import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { employeeStore } from '@/data/stores/people'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import type { CustomFieldFailure } from '../records/questions/saveCustomFields'
import { useEmployeeActions } from '../records/settings/useEmployeeActions'
import type { useProfileRights } from './useProfileRights'

interface Saving extends Pick<EmployeeFormProps, 'currentEmployee'> {
  /** What the form started from. */
  defaultValues: FormValues
  rights: ReturnType<typeof useProfileRights>
  saveCustomFields: (values: FormValues) => Promise<CustomFieldFailure[]>
}

/** Only what somebody has changed, or it would undo what others have changed meanwhile. */
const changesOf = (values: FormValues, { defaultValues, rights }: Saving) => {
  const isChanged = (name: string) => (values[name] ?? '') !== (defaultValues[name] ?? '')
  const mayChange = {
    managerId: rights.canEditManager,
    timeoffManagerId: rights.canEditManager,
    locationId: rights.canEditLocation,
    companyIdentifier: rights.canEditIdentifier,
  }
  return Object.fromEntries(
    Object.entries(mayChange).flatMap(([name, isAllowed]) =>
      isAllowed && isChanged(name) ? [[name, values[name]]] : [],
    ),
  )
}

const describe = ({ label, reason }: CustomFieldFailure) => ['·', label, reason].filter(Boolean).join(' ')

/** Saves the company's own fields, then the platform's. Answers whether all of it was saved; the person is told. */
export function useSaveProfile(saving: Saving) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { updateEmployee } = useEmployeeActions()
  const { id } = saving.currentEmployee

  return async (values: FormValues): Promise<boolean> => {
    void log(logEvents.settings.saveProfile, { profile_type: 'profile' })
    try {
      const failures = await saving.saveCustomFields(values)
      if (failures.length > 0) {
        showToast(failures.map(describe).join('\n'), 'error')
        return false
      }
      const changes = changesOf(values, saving)
      if (id && Object.keys(changes).length > 0) {
        if (!(await updateEmployee({ id, ...changes }))) throw new Error('The employee was not updated')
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
