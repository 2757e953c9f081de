/*
 * Gathers what the colleague page shows from three sources: the detail record, the viewer's
 * rights, and the REST record together with the custom field answers. The last two need the
 * person's id, which comes from the route or, when only an access id is given, from the detail
 * record once that has loaded. Their states are folded into one isLoading and one hasFailed, and a
 * failure ends the loading.
 */
import { useAsyncData, useOnReturn } from '@/core/hooks'
import { useCurrentCompanyId } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import { EmployeeShowDocument } from '@/data/graphql/generated/operations/EmployeeShow'
import { unlessRefused } from '@/data/http'
import { employeeStore } from '@/data/stores/people'
import {
  CustomFieldsResourceFieldCollection,
  CustomFieldValueCollection,
  type CustomFieldValueModel,
  ModelRefs,
  UsageGroups,
} from '@/modules/custom_fields'

import { useEmployee } from '../records/employees/useEmployee'
import { useCleanParams } from './useCleanParams'

/**
 * What the company asks its people beyond the platform's own fields. A field may be asked for in several places. Only its
 * definition knows what a chosen option is called.
 */
async function readCustomFieldValues(employeeId: number, companyId: number | undefined) {
  const values = new CustomFieldValueCollection([], ModelRefs.employee, employeeId)
  const company = { model_ref: ModelRefs.company, instance_id: companyId ?? '' }
  const fields = new CustomFieldsResourceFieldCollection([], company)
  // Both requests must end before options can be joined to answers. Only the definitions are
  // wrapped here, so a refusal of them still leaves the answers, while a failure of the answers
  // rejects the whole. Without a company the definitions aren't asked for.
  await Promise.all([
    values.byUsageGroup(UsageGroups.employeeQuestions, { awaitForNetwork: true }),
    companyId &&
      unlessRefused(
        fields.byUsageGroup(UsageGroups.employeeQuestions, employeeId, { awaitForNetwork: true }),
      ),
  ])
  // A Map keeps the order of insertion: answers to fields 5, 7 and 5 give two rows, the first 5
  // and then 7.
  const firstOfField = new Map<number | undefined, CustomFieldValueModel>()
  for (const value of values.models) {
    const fieldId = value.get('field_id')
    if (firstOfField.has(fieldId)) continue
    const options = fields.find(field => field.get('field_id') === fieldId)?.get('choice_options')
    if (options) value.receive({ choice_options: options })
    firstOfField.set(fieldId, value)
  }
  return [...firstOfField.values()]
}

export function useEmployeeShowData() {
  const { employeeId, accessId } = useCleanParams()
  const detail = useEmployee({ employeeId, accessId })
  const { employee } = detail
  const companyId = useCurrentCompanyId()
  const shownId = employeeId ?? employee?.id

  const rights = useAnswer(EmployeeShowDocument, {
    variables: { ids: shownId === undefined ? [] : [shownId] },
    skip: shownId === undefined,
  })
  // Without an edge policies is undefined and canSeePersonalInfo becomes false, so personal facts
  // stay hidden until an answer grants them.
  const [policies] = rights.data?.employees?.employeesConnection.edges ?? []

  const records = useAsyncData(async () => {
    // A missing id is no failure. If the detail record finds nobody, the page ends up neither
    // loading nor failed, which is how it knows to lead back.
    if (shownId === undefined) return undefined
    // A colleague’s page does without what it isn’t told.
    const [oldEmployee, customFieldValues = []] = await Promise.all([
      unlessRefused(employeeStore().getEmployee(shownId)),
      unlessRefused(readCustomFieldValues(shownId, companyId)),
    ])
    return { oldEmployee, customFieldValues }
  }, [shownId, companyId])

  useOnReturn(() => {
    void detail.refresh()
    void rights.retry()
    records.retry()
  })

  // A failed refresh of the detail record or the rights doesn't count while earlier data is there
  // to show. A failure of the records counts in any case.
  const hasFailed = (detail.hasFailed && !employee) || records.hasFailed || (rights.hasFailed && !rights.data)
  return {
    employee,
    /** The same person's REST record: it says what else the viewer may see. */
    oldEmployee: records.data?.oldEmployee,
    customFieldValues: records.data?.customFieldValues ?? [],
    canSeePersonalInfo: policies?.node._policies?.readPersonalInfo?.can ?? false,
    isLoading: !hasFailed && (detail.loading || rights.loading || records.loading),
    hasFailed,
    // Repeats only what failed, whereas a return to the page reads all three anew.
    retry: () => {
      if (detail.hasFailed) void detail.refresh()
      if (rights.hasFailed) void rights.retry()
      if (records.hasFailed) records.retry()
    },
  }
}
