/*
 * Turns the configuration of a data collection task into forms: one set of contract fields, or a
 * personal form per category. The person and their details come from the data collection provider,
 * and nothing is drawn before both are there. The same provider tells of unsaved changes, which
 * are handed to useStayOpen.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'

import { useStayOpen } from '@/core/navigation'
import { Loader } from '@/orlim/atoms/Loader'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import {
  type PersonalCategory,
  readConfiguration,
  type TaskDetail,
  useEmployeeDataCollectionProvider,
} from '../../../records'
import { BankInformation } from './BankInformation'
import { ContractFields } from './contract/ContractFields'
import { EmployeeQuestions } from './EmployeeQuestions'
import { IdentificationNumber } from './IdentificationNumber'
import {
  Address,
  type CategoryProps,
  EmergencyContact,
  FiscalResidence,
  GeneralInformation,
  PersonalSituation,
} from './plainForms'

/**
 * As a Record over PersonalCategory, this doesn't compile until a newly added category has a form.
 */
const forms: Record<PersonalCategory, ComponentType<CategoryProps>> = {
  general_information: GeneralInformation,
  address: Address,
  fiscal_residence: FiscalResidence,
  bank_information: BankInformation,
  emergency_contact: EmergencyContact,
  identification_number: IdentificationNumber,
  employee_questions_cf: EmployeeQuestions,
  personal_situation: PersonalSituation,
}

/** What the company wants to be told about somebody: a form for each category that it asks for. */
export const DataCollectionScreen = observer(function DataCollectionScreen({ task }: { task: TaskDetail }) {
  const { affectee, employeeDetails, loadingAffectee, hasAffecteeFailed, retryAffectee, hasUnsavedChanges } =
    useEmployeeDataCollectionProvider()
  // Called ahead of the returns below, as hooks must run on each render.
  useStayOpen(hasUnsavedChanges)
  const configuration = readConfiguration(task.dataCollectionData?.configurationFields)
  // Checked first, so a task without forms shows neither loader nor failure.
  if (!configuration || configuration.forms.length === 0) return null
  if (loadingAffectee) return <Loader />
  if (hasAffecteeFailed) return <LoadFailure isPart onRetry={retryAffectee} />
  // Loading and failure were dealt with above; here the person is simply missing.
  if (!affectee || !employeeDetails) return null
  const props = { task, employeeDetails, currentEmployee: affectee }

  const { isContract, categories, personalForms } = configuration
  if (isContract) {
    // Joins the ids of the categories in their order, and one without ids adds nothing: [3, 5],
    // null and [8] become [3, 5, 8].
    const fieldIds = categories.flatMap(({ configuration: asked }) => asked?.field_ids ?? [])
    return <ContractFields categories={categories} contractFieldIds={fieldIds} />
  }
  // Turns null into undefined, so the forms get either a list or undefined. The same list goes to
  // each form.
  const fieldIds = categories[0]?.configuration?.field_ids ?? undefined // also when that is another category
  return (
    <View style={styles.body}>
      {personalForms.map(category => {
        // The form looked up for this category, not the component of the same name in
        // CategoryForm.tsx. JSX needs the capital letter to take it for a component.
        const CategoryForm = forms[category]
        return (
          <View key={category} style={styles.category}>
            <CategoryForm {...props} fieldIds={fieldIds} />
          </View>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  body: { marginVertical: dimensions.s8 },
  category: { gap: dimensions.s24, marginBottom: dimensions.s32 },
})
