/*
 * Shows the form for somebody's place in the company, inside a provider for the custom fields. The
 * fields are looked up under the company, the answers under the employee.
 */
import { useEffect } from 'react'

import { useCurrentCompanyId } from '@/data/context'
import { useTranslation } from '@/core/i18n'
import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'

import { EmployeeFormScreen } from '../components/EmployeeFormScreen'
import { useLatestEmployeeDetails } from '../records/settings/useLatestEmployeeDetails'
import { preloadManagerField } from './ManagerField'
import { ProfileForm } from './ProfileForm'

/**
 * Kept outside the component so that every render passes the same array; a new one would look like
 * a change to anything that compares by identity.
 */
const usageGroups = [UsageGroups.employeeProfile, UsageGroups.employeeQuestions]

/** What somebody is in the company: manager, workplace, teams, and whatever else the company asks for. */
export default function Profile() {
  const { t } = useTranslation()
  const companyId = useCurrentCompanyId()
  // Starts loading the selector while the record is still on its way. `void` keeps the promise
  // from being returned, as React expects a cleanup function there.
  useEffect(() => void preloadManagerField(), [])
  return (
    <EmployeeFormScreen
      title={t('screens.profile.tabs.profile.title')}
      details={useLatestEmployeeDetails()}
      renderForm={form => (
        <CustomFieldsProvider
          employee={form.currentEmployee}
          resourcesModelRef={ModelRefs.company}
          resourcesInstanceId={companyId && String(companyId)}
          valuesModelRef={ModelRefs.employee}
          valuesInstanceId={String(form.currentEmployee.id)}
          usageGroups={usageGroups}
        >
          <ProfileForm {...form} />
        </CustomFieldsProvider>
      )}
    />
  )
}
