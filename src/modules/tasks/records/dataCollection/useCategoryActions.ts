import { hasSucceeded } from '@/data/http'
import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'
import type { EmployeeModel } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import {
  describeFailures,
  type EmployeeQuestion,
  saveCustomFields,
  usePersonalRequests,
} from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { DataCollectionCategory, type FormCategory } from './categories'
import type { CategoryForms } from './CategoryForms'
import { toContractChanges, useFixContract } from './fixContract'

interface Subject {
  affectee: EmployeeModel | undefined
  employeeDetails: EmployeeSettingsModel | undefined
  forms: CategoryForms
  /** What the contract section and the questions have handed over beside their values. */
  contractVersion: ContractVersionDetailFragment | null
  employeeCustomFieldData: { customFields: readonly EmployeeQuestion[] }
}

/** Starts the requests that save what the form of one category reports. Each says whether the platform has done it. */
export function useCategoryActions({
  affectee,
  employeeDetails,
  forms,
  contractVersion,
  employeeCustomFieldData,
}: Subject) {
  const tellFailure = useFailureToast()
  const { fixContract } = useFixContract()
  const startPersonalRequests = usePersonalRequests({ employee: affectee, country: employeeDetails?.country })

  const saveEmployeeQuestion = async (values: FormValues): Promise<boolean> => {
    tellFailure.takeBack()
    const failures = await saveCustomFields(values, employeeCustomFieldData.customFields)
    if (failures.length > 0) tellFailure(describeFailures(failures))
    return failures.length === 0
  }

  const fix = async (values: FormValues): Promise<boolean> => {
    const employeeId = contractVersion?.employee?.id
    if (!contractVersion || !employeeId) return false
    const { data } = await fixContract({
      ...toContractChanges(values),
      id: contractVersion.id,
      employeeId,
      customFields: forms.contractFields,
    })
    const payload = data?.contractsMutations?.fixContractsContractVersion
    return hasSucceeded(payload, payload?.contractVersion)
  }

  return (category: FormCategory, values: FormValues): Promise<boolean>[] => {
    if (!affectee) throw new Error('Affectee not found')
    if (Object.keys(values).length === 0) return [] // all changes were taken back: that is no failure
    if (category === DataCollectionCategory.EmployeeQuestions) return [saveEmployeeQuestion(values)]
    if (category === DataCollectionCategory.ContractData) return [fix(values)]
    const requests = startPersonalRequests(values, values, forms.movesTo)
    // An account without its number or format can't be sent, and must not count as saved.
    const isLeftOut = requests.length === 0 && Object.values(values).some(Boolean)
    return isLeftOut ? [Promise.resolve(false)] : requests
  }
}
