import { useEffect, useState } from 'react'

import { inTime, useAsyncData, useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { getPayrollPolicyPeriodicityById, useCurrentEmployeeLegalEntityId } from '@/data/context'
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
  const [isKnown, setIsKnown] = useState(false)
  const { loading } = useAsyncData(
    async isLatest => {
      if (contractId === undefined) return
      const request = contractVersionsPayrollPolicies().fetch({
        data: { contract_version_ids: [contractId] },
      })
      const hasAnswered = await inTime(request).then(
        () => true,
        () => false,
      )
      if (isLatest()) setIsKnown(hasAnswered)
    },
    [contractId],
  )
  const policy = contractVersionsPayrollPolicies().find(({ id }) => String(id) === String(contractId))
  const periodicity = getPayrollPolicyPeriodicityById(policy?.get('payroll_policy_id'))
  return { periodicity: isKnown ? periodicity?.[1].label : undefined, loading }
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
  useAsyncData(() => inTime(fetch()).catch(() => undefined), [fetch])

  return (customFieldFields?.models ?? []).map(field => {
    const value = customFieldValues.find(record => record.get('field_id') === field.get('field_id'))
    return { label: field.get('label') ?? '', value: value && describeValue(value) }
  })
}

/** What the contract screen shows. For observers: rights and fields come from stores. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const contract = useReferenceContract()
  const { referenceContract } = contract
  const contractId = referenceContract?.id

  const [employee] = useState(() => employeeStore().current)
  const [attempt, setAttempt] = useState(0)
  const policies = useAsyncData(
    async () => employee && askContractPolicies(employee),
    [employee?.id, attempt],
  )
  const payment = usePeriodicity(contractId)
  const customFields = useContractFields(contractId)

  const allows = (policy: string) => !!employee && policyAuthorizationsStore().for(policy, employee)
  const isAnswered =
    !!employee &&
    CONTRACT_POLICIES.some(policy => policyAuthorizationsStore().findAuthorization(policy, employee))

  const isLoading = contract.loading || policies.loading || payment.loading
  const showLoader = useDebounce({ value: isLoading, delay: SHORTEST_WAIT, notDelayIf: true })
  const refreshing = useDebounce({ value: contract.refreshing, delay: SHORTEST_WAIT, notDelayIf: true })

  return {
    cards:
      referenceContract && isAnswered && !policies.loading
        ? buildCards({
            t,
            contract: referenceContract,
            allows,
            periodicity: payment.periodicity,
            customFields,
            isTypeUnknown: contract.areNamesMissing,
          })
        : [],
    effectiveSince: allows('contracts.see_start_date')
      ? referenceContract?.effectiveSince?.display
      : undefined,
    hasContract: !!referenceContract,
    hasFailed: contract.hasFailed || (!!employee && !isAnswered),
    retry: () => {
      contract.retry()
      setAttempt(count => count + 1)
    },
    refresh: () => void contract.refresh().catch(() => showToast(t('common.error'), 'error')),
    refreshing,
    showLoader,
  }
}
