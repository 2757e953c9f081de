import { useAsyncData, useOnReturn } from '@/core/hooks'
import { useAnswer } from '@/data/graphql'
import { EmployeeShowDocument } from '@/data/graphql/generated/operations/EmployeeShow'
import { unlessRefused } from '@/data/http'
import { employeeStore } from '@/data/stores/people'
import {
  CustomFieldValueCollection,
  type CustomFieldValueModel,
  ModelRefs,
  UsageGroups,
} from '@/modules/custom_fields'

import { useEmployee } from '../records/employees/useEmployee'
import { useCleanParams } from './useCleanParams'

/** What the company asks its people beyond the platform's own fields. A field may be asked for in several places. */
async function readCustomFieldValues(employeeId: number) {
  const values = new CustomFieldValueCollection([], ModelRefs.employee, employeeId)
  await values.byUsageGroup(UsageGroups.employeeQuestions, { awaitForNetwork: true })
  const firstOfField = new Map<number | undefined, CustomFieldValueModel>()
  for (const value of values.models) {
    const fieldId = value.get('field_id')
    if (!firstOfField.has(fieldId)) firstOfField.set(fieldId, value)
  }
  return [...firstOfField.values()]
}

export function useEmployeeShowData() {
  const { employeeId, accessId } = useCleanParams()
  const detail = useEmployee({ employeeId, accessId })
  const { employee } = detail
  const shownId = employeeId ?? employee?.id

  const rights = useAnswer(EmployeeShowDocument, {
    variables: { ids: shownId === undefined ? [] : [shownId] },
    skip: shownId === undefined,
  })
  const [policies] = rights.data?.employees?.employeesConnection.edges ?? []

  const records = useAsyncData(async () => {
    if (shownId === undefined) return undefined
    // A colleague’s page does without what it isn’t told.
    const [oldEmployee, customFieldValues = []] = await Promise.all([
      unlessRefused(employeeStore().getEmployee(shownId)),
      unlessRefused(readCustomFieldValues(shownId)),
    ])
    return { oldEmployee, customFieldValues }
  }, [shownId])

  useOnReturn(() => {
    void detail.refresh()
    void rights.retry()
    records.retry()
  })

  const hasFailed = (detail.hasFailed && !employee) || records.hasFailed || (rights.hasFailed && !rights.data)
  return {
    employee,
    /** The same person's REST record: it says what else the viewer may see. */
    oldEmployee: records.data?.oldEmployee,
    customFieldValues: records.data?.customFieldValues ?? [],
    canSeePersonalInfo: policies?.node._policies?.readPersonalInfo?.can ?? false,
    isLoading: !hasFailed && (detail.loading || rights.loading || records.loading),
    hasFailed,
    retry: () => {
      if (detail.hasFailed) void detail.refresh()
      if (rights.hasFailed) void rights.retry()
      if (records.hasFailed) records.retry()
    },
  }
}
