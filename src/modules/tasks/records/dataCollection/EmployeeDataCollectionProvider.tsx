import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, useContext, useState } from 'react'
import { Keyboard } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { fetchBootstrap } from '@/data/context'
import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'
import type { FixContractsContractVersionCustomFieldsInput } from '@/data/graphql/generated/schemaTypes'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
import { type EmployeeSettingsModel, useLatestDetailsOf } from '@/modules/people'
import type { EmployeeQuestion } from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useFormSubmit } from '@/orlim/organisms/form/useFormSubmit'
import { loadingStore } from '@/orlim/stores/loadingStore'

import type { TaskDetailInfo } from '../taskRecords'
import { useTaskDetailInfo } from '../useTaskDetailInfo'
import { FORM_CATEGORIES, type FormCategory } from './categories'
import { CategoryForms, type EmployeePersonalAction } from './CategoryForms'
import { useCategoryActions } from './useCategoryActions'

interface EmployeeDataCollection {
  taskId: number
  taskDetailInfo: TaskDetailInfo | undefined
  loadingTaskDetailInfo: boolean
  retryTaskDetailInfo: () => void
  /** The person whom the task's data are about, as the platform had them when the task was opened. Not always oneself. */
  affectee: EmployeeModel | undefined
  employeeDetails: EmployeeSettingsModel | undefined
  /** How far those two are. */
  loadingAffectee: boolean
  hasAffecteeFailed: boolean
  retryAffectee: () => void

  /** The country that is being chosen for the address, if another one is. */
  movesTo: unknown
  isDirty: boolean
  isValid: boolean
  /** Something would be lost by leaving. Knows at once what was typed, where `isDirty` waits for a pause. */
  hasUnsavedChanges: boolean
  /** Until then nobody knows whether they are valid. */
  haveReported: (categories: readonly FormCategory[]) => boolean
  saving: boolean

  /** A form's report: what a save has to send of it, whether anything was changed, and whether all of it is right. */
  onValuesChange: (category: FormCategory, values: FormValues, isDirty: boolean, isValid: boolean) => void
  /** Lets waiting reports count at once, for whoever decides by them. Answers whether all is right. */
  applyReports: () => boolean
  dispatch: (action: EmployeePersonalAction) => void
  actionsByCategory: (category: FormCategory, values: FormValues) => Promise<boolean>[]
  /** Saves what was changed, and tells the person. Answers whether the platform has all of it. */
  onSubmit: (categories?: readonly FormCategory[]) => Promise<boolean>

  /** Which version the contract section corrects, and the company's own fields that were changed in it. */
  setContractVersion: (version: ContractVersionDetailFragment | null) => void
  setContractFieldsData: (fields: FixContractsContractVersionCustomFieldsInput[]) => void
  /** A reason not to save, told when somebody tries to. */
  customSubmitError: string | null
  setCustomSubmitError: (message: string | null) => void
  /** The company's questions that are shown, written here by their form. */
  employeeCustomFieldData: { customFields: readonly EmployeeQuestion[] }
}

const EmployeeDataCollectionContext = createContext<EmployeeDataCollection | undefined>(undefined)

interface ProviderProps {
  taskId: number
  /** Whose data the task asks for, if it asks for any. */
  employeeId?: number | null
}

/** What a task's screen has to know around the task itself, and all that the forms in it hold, until it is saved. */
export const EmployeeDataCollectionProvider = observer(function EmployeeDataCollectionProvider({
  taskId,
  employeeId,
  children,
}: PropsWithChildren<ProviderProps>) {
  const { t } = useTranslation()
  const info = useTaskDetailInfo(taskId)
  const { task: taskDetailInfo } = info
  // Where that is unknown, the data could be written to somebody else.
  const affecteeId = employeeId && taskDetailInfo ? (taskDetailInfo.employeeId ?? employeeId) : undefined
  const details = useLatestDetailsOf(affecteeId)
  const isThere = !details.loading && !details.hasFailed
  const affectee = isThere && affecteeId ? employeeStore().get(affecteeId) : undefined
  const employeeDetails = isThere ? details.employee : undefined

  const [forms] = useState(() => new CategoryForms())
  const [saving, setSaving] = useState(false)
  const [contractVersion, setContractVersion] = useState<ContractVersionDetailFragment | null>(null)
  const [employeeCustomFieldData] = useState<EmployeeDataCollection['employeeCustomFieldData']>({
    customFields: [],
  })

  const actionsByCategory = useCategoryActions({
    affectee,
    employeeDetails,
    forms,
    contractVersion,
    employeeCustomFieldData,
  })
  const { onSubmit: save } = useFormSubmit({
    successMessage: t('screens.profile.messages.save_success'),
    errorMessage: t('screens.profile.messages.save_error'),
    actions: (categories: readonly FormCategory[]) =>
      categories.map(async category => {
        const outcomes = await Promise.allSettled(actionsByCategory(category, forms.formValues[category]))
        const failure = outcomes.find(({ status }) => status === 'rejected')
        if (failure?.status === 'rejected') throw failure.reason
        return outcomes.every(outcome => outcome.status === 'fulfilled' && outcome.value)
      }),
  })

  const onSubmit = async (categories: readonly FormCategory[] = FORM_CATEGORIES) => {
    setSaving(true)
    // What is typed meanwhile would not be saved.
    Keyboard.dismiss()
    loadingStore().setLoading(true)
    try {
      const isSaved = await save(categories.filter(category => forms.dirtyForms[category]))
      if (isSaved) forms.markAsSaved()
      if (affectee) void refresh(affectee)
      return isSaved
    } finally {
      loadingStore().setLoading(false)
      setSaving(false)
    }
  }

  return (
    <EmployeeDataCollectionContext
      value={{
        taskId,
        taskDetailInfo,
        loadingTaskDetailInfo: info.loading,
        retryTaskDetailInfo: info.retry,
        affectee,
        employeeDetails,
        loadingAffectee: info.loading || details.loading,
        hasAffecteeFailed: details.hasFailed || !taskDetailInfo,
        retryAffectee: taskDetailInfo ? details.retry : info.retry,
        movesTo: forms.movesTo,
        isDirty: forms.isDirty,
        isValid: forms.isValid,
        hasUnsavedChanges: forms.hasUnsavedChanges,
        haveReported: forms.haveReported,
        saving,
        onValuesChange: forms.onValuesChange,
        applyReports: forms.applyReports,
        dispatch: forms.dispatch,
        actionsByCategory,
        onSubmit,
        setContractVersion,
        setContractFieldsData: forms.setContractFieldsData,
        get customSubmitError() {
          return forms.customSubmitError // as it is when somebody saves, drawn or not
        },
        setCustomSubmitError: forms.setCustomSubmitError,
        employeeCustomFieldData,
      }}
    >
      {children}
    </EmployeeDataCollectionContext>
  )
})

/** Other screens greet by the name, and read the record that the forms don't write. */
const refresh = (employee: EmployeeModel) =>
  Promise.allSettled([
    employee.isCurrent && fetchBootstrap(),
    employee.id && employeeStore().getEmployee(employee.id),
  ])

export function useEmployeeDataCollectionProvider(): EmployeeDataCollection {
  const value = useContext(EmployeeDataCollectionContext)
  if (!value) {
    throw new Error('useEmployeeDataCollectionProvider must be used within a EmployeeDataCollectionProvider')
  }
  return value
}
