import { useQuery } from '@apollo/client/react'
import { useState } from 'react'

import { inTime, useAsyncData, useIsOverdue } from '@/core/hooks'
import { EmployeeShowDocument } from '@/data/graphql/generated/operations/EmployeeShow'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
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

interface Read {
  ofId: number
  employee?: EmployeeModel
  customFieldValues: CustomFieldValueModel[]
}

export function useEmployeeShowData() {
  const { employeeId, accessId } = useCleanParams()
  const { employee, loading } = useEmployee({ employeeId, accessId })
  const shownId = employeeId ?? employee?.id

  const policy = useQuery(EmployeeShowDocument, {
    variables: { ids: shownId === undefined ? [] : [shownId] },
    skip: shownId === undefined,
  })
  const [policies] = policy.data?.employees?.employeesConnection.edges ?? []

  const [read, setRead] = useState<Read>()
  const { loading: fetching } = useAsyncData(
    async isLatest => {
      if (shownId === undefined) return
      const [record, customFieldValues] = await Promise.all([
        inTime(employeeStore().getEmployee(shownId)).catch(() => undefined),
        inTime(readCustomFieldValues(shownId)).catch(() => []), // a colleague’s page does without
      ])
      if (isLatest()) setRead({ ofId: shownId, employee: record, customFieldValues })
    },
    [shownId],
  )
  const held = read?.ofId === shownId ? read : undefined
  const isWaiting = loading || fetching || policy.loading
  const isOverdue = useIsOverdue(isWaiting)
  const isLoading = isWaiting && !isOverdue

  return {
    employee,
    /** The same person's REST record: it says what else the viewer may see. */
    oldEmployee: held?.employee,
    customFieldValues: held?.customFieldValues ?? [],
    canSeePersonalInfo: policies?.node._policies?.readPersonalInfo?.can ?? false,
    isLoading,
    hasFailed: !isLoading && !(employee && held?.employee),
  }
}
