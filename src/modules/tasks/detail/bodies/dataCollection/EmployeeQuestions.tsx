/*
 * Asks the company's own questions about a person. The outer component sets up
 * CustomFieldsProvider, and the inner form, which must sit beneath it, gets fields, schema and
 * starting values from useEmployeeQuestion. Answers reach the task through CategoryForm, while the
 * field definitions are left in employeeCustomFieldData.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { z } from 'zod'

import { useTranslation } from '@/core/i18n'
import { useCurrentCompanyId } from '@/data/context'
import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'
import { useEmployeeQuestion } from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../records'
import { CategoryForm } from './CategoryForm'
import type { CategoryProps } from './plainForms'

/**
 * Kept outside the component, so that renders pass on the same array.
 */
const usageGroups = [UsageGroups.employeeProfile, UsageGroups.employeeQuestions]

/** What the company asks beyond the platform's own fields, as far as the person who fills it in may answer. */
export const EmployeeQuestions = ({ currentEmployee, fieldIds }: CategoryProps) => {
  // An absent company id is passed on as it is below; String alone would make it the text
  // "undefined".
  const companyId = useCurrentCompanyId()
  return (
    <CustomFieldsProvider
      editableFieldsOnly
      fieldIds={fieldIds}
      employee={currentEmployee}
      resourcesModelRef={ModelRefs.company}
      resourcesInstanceId={companyId && String(companyId)}
      valuesModelRef={ModelRefs.employee}
      valuesInstanceId={String(currentEmployee.id)}
      usageGroups={usageGroups}
    >
      <EmployeeQuestionsForm />
    </CustomFieldsProvider>
  )
}

const EmployeeQuestionsForm = observer(() => {
  const { t } = useTranslation()
  const { onValuesChange, employeeCustomFieldData } = useEmployeeDataCollectionProvider()
  const {
    isFetching,
    hasFailed,
    retry,
    sortedCustomFields,
    customFieldSectionFields,
    customFieldsDefaultValues,
    customFieldsSchema,
  } = useEmployeeQuestion()

  // A save reads them.
  useEffect(() => {
    // Without a dependency list this runs after each render, so a list fetched later replaces the
    // earlier one.
    employeeCustomFieldData.customFields = sortedCustomFields
  })
  const isThere = !isFetching && !hasFailed
  // While the fields are being fetched or have failed, CategoryForm isn't mounted and can't
  // report. This does so in its place: no values, nothing changed, not valid.
  const reportAbsence = useEffectEvent(() =>
    onValuesChange(DataCollectionCategory.EmployeeQuestions, {}, false, false),
  )
  // Runs on mounting if the fields aren't there yet, and again whenever they go missing, as when a
  // retry starts fetching.
  useEffect(() => {
    if (!isThere) reportAbsence()
  }, [isThere])

  if (isFetching) return <Loader />
  if (hasFailed) return <LoadFailure isPart onRetry={retry} />
  // Without questions the section is hidden, but CategoryForm is still mounted and takes over the
  // reporting.
  return (
    <CategoryForm
      category={DataCollectionCategory.EmployeeQuestions}
      section={{
        title: '',
        description: t('screens.tasks.types.data_collection.profile_custom_fields.description'),
        visible: customFieldSectionFields.length > 0,
        fields: customFieldSectionFields,
      }}
      schema={z.object(customFieldsSchema)}
      defaultValues={customFieldsDefaultValues}
    />
  )
})
