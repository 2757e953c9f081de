/*
 * Gathers what the contract screen draws. The reference contract comes first, and its id drives
 * the questions about payroll and the company's own fields, while the policies are asked for the
 * employee. Cards are built once the contract is there and the policies have been answered. Each
 * question keeps its own failure, so one part can be missing while the rest is shown, and retry
 * repeats just what failed.
 */
import { useEffect, useState } from 'react'

import { useAsyncData, useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { getPayrollPolicyPeriodicityById, useCurrentEmployeeLegalEntityId } from '@/data/context'
import { requireSuccess } from '@/data/http'
import { policyAuthorizationsStore } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { describeValue, useCustomFields } from '@/modules/custom_fields'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { contractVersionsPayrollPolicies } from '../records/payrollPolicies'
import { useReferenceContract } from '../records/useReferenceContract'
import { buildCards } from './buildCards'
import { askContractPolicies, CONTRACT_POLICIES } from './policies'

/** Keeps loader and wheel from flashing. */
const SHORTEST_WAIT = 500

/** How often the salary is paid. Unknown when the question was lost: the company's usual policy might not be theirs. */
function usePeriodicity(contractId: number | undefined) {
  // The request fills a shared collection, so the data kept here merely says whether it went
  // through. The policy itself is looked up in that collection below.
  const { data: isKnown, ...question } = useAsyncData(async () => {
    if (contractId === undefined) return false
    const data = { contract_version_ids: [contractId] }
    requireSuccess(await contractVersionsPayrollPolicies().fetch({ data }))
    return true
  }, [contractId])
  // Ids are compared as text, so 12 and "12" meet.
  const policy = contractVersionsPayrollPolicies().find(({ id }) => String(id) === String(contractId))
  const periodicity = getPayrollPolicyPeriodicityById(policy?.get('payroll_policy_id'))
  return { ...question, periodicity: isKnown ? periodicity?.[1].label : undefined }
}

/** The company's own fields are defined by the legal entity, and filled in for the contract. */
function useContractFields(contractId: number | undefined) {
  const { fetch, setResourcesInstanceId, setValuesInstanceId, customFieldFields, customFieldValues } =
    useCustomFields()
  const legalEntityId = useCurrentEmployeeLegalEntityId()
  useEffect(() => {
    if (contractId === undefined || legalEntityId === undefined) return
    setValuesInstanceId(String(contractId))
    setResourcesInstanceId(String(legalEntityId))
  }, [contractId, legalEntityId, setResourcesInstanceId, setValuesInstanceId])
  // Naming another id gives the provider a new fetch, and this dependency then asks again for the
  // new contract.
  const question = useAsyncData(() => fetch(), [fetch])

  // Rows follow the definitions, so a field without a matching record keeps its label and has an
  // undefined value.
  const customFields = (customFieldFields?.models ?? []).map(field => {
    const value = customFieldValues.find(record => record.get('field_id') === field.get('field_id'))
    return { label: field.get('label') ?? '', value: value && describeValue(value) }
  })
  return { ...question, customFields }
}

/** What the contract screen shows. For observers: rights and fields come from stores. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const contract = useReferenceContract()
  const { referenceContract } = contract
  const contractId = referenceContract?.id

  // Taken once when the screen opens, so the questions and the checks below stay with the same
  // person even if the store's current employee changes.
  const [employee] = useState(() => employeeStore().current)
  const policies = useAsyncData(async () => employee && askContractPolicies(employee), [employee?.id])
  const payment = usePeriodicity(contractId)
  const fields = useContractFields(contractId)

  const allows = (policy: string) => !!employee && policyAuthorizationsStore().for(policy, employee)
  // One stored answer is enough. With eleven of the twelve found, cards are still drawn. Before
  // the first answer this is false too, so hasFailed means a failure only once loading is over.
  const isAnswered =
    !!employee &&
    CONTRACT_POLICIES.some(policy => policyAuthorizationsStore().findAuthorization(policy, employee))

  const { isOutdated } = contract
  useEffect(() => {
    if (isOutdated) showToast(t('common.error'), 'error')
    // Another language doesn't make it fail again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isOutdated])

  // The company's own fields are left out on purpose of waiting: their rows join the cards when
  // they arrive.
  const isLoading = contract.loading || policies.loading || payment.loading
  const showLoader = useDebounce({ value: isLoading, delay: SHORTEST_WAIT, notDelayIf: true })
  const refreshing = useDebounce({ value: contract.refreshing, delay: SHORTEST_WAIT, notDelayIf: true })

  // To allows, a policy without an answer looks like a refused one, so the cards wait until the
  // policies have finished loading.
  return {
    cards:
      referenceContract && isAnswered && !policies.loading
        ? buildCards({
            t,
            contract: referenceContract,
            allows,
            periodicity: payment.periodicity,
            customFields: fields.customFields,
            isTypeUnknown: contract.areNamesMissing,
          })
        : [],
    effectiveSince: allows('contracts.see_start_date')
      ? referenceContract?.effectiveSince?.display
      : undefined,
    hasContract: !!referenceContract,
    hasFailed: contract.hasFailed || (!!employee && !isAnswered),
    /** Something of it could not be had. */
    isIncomplete: contract.areNamesMissing || [policies, payment, fields].some(({ hasFailed }) => hasFailed),
    retry: () => {
      // A contract whose names are missing is shown, yet it is asked for again as well.
      if (contract.hasFailed || contract.areNamesMissing) void contract.refresh()
      for (const question of [policies, payment, fields]) if (question.hasFailed) question.retry()
    },
    refresh: contract.refresh,
    refreshing,
    showLoader,
  }
}
