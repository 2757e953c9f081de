import { useApolloClient, useMutation } from '@apollo/client/react'

import { readNumber, toCents } from '@/core/money'
import { ContractVersionsDocument } from '@/data/graphql/generated/operations/ContractVersions'
import {
  FixContractVersionDocument,
  type FixContractVersionMutationVariables,
} from '@/data/graphql/generated/operations/FixContractVersion'
import type { FormValues } from '@/orlim/organisms/form/types'

/** Corrects a contract version in place. The lists of versions are asked again before the promise settles. */
export function useFixContract() {
  const client = useApolloClient()
  const [mutate, { loading }] = useMutation(FixContractVersionDocument)

  const fixContract = async (variables: FixContractVersionMutationVariables) => {
    const result = await mutate({ variables })
    // What comes of asking again says nothing about the correction.
    await client.refetchQueries({ include: [ContractVersionsDocument] }).catch(() => undefined)
    return result
  }
  return { fixContract, loading }
}

type ContractChanges = Omit<FixContractVersionMutationVariables, 'id' | 'employeeId' | 'customFields'>

const isCustomField = (name: string) => name.trim() !== '' && !Number.isNaN(Number(name))

/** The company's own fields, which a form holds by their ids, travel apart from the contract's. */
export const removeCustomFieldsKeys = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !isCustomField(name)))

/** Of an hour, or of the currency. An emptied field means none; what is no number is left for the platform to refuse. */
const toHundredths = (typed: unknown) => {
  const text = String(typed).trim()
  return text ? (toCents(readNumber(text)) ?? typed) : 0
}

/** A selector that was cleared holds an empty text, which is none of its choices. */
const toChoice = (chosen: unknown) => (chosen === '' ? null : chosen)

const conversions: Record<string, (typed: unknown) => unknown> = {
  maximumWeeklyHours: toHundredths,
  maxLegalYearlyHours: toHundredths,
  workingHours: toHundredths,
  salaryAmount: toHundredths,
  salaryFrequency: toChoice,
  workingHoursFrequency: toChoice,
  jobCatalogLevelId: toChoice,
  esA3innuvaJobPositionPayrollIntegrationCode: toChoice,
  esA3innuvaJobPositionPayrollIntegrationName: toChoice,
}

/**
 * What a form about a contract holds, in the platform's units. A value that the form never got stays out: a null would
 * empty the contract's own, which this person may just not be allowed to see.
 */
export function toContractChanges(values: FormValues): ContractChanges {
  const { jobCatalogRoleId: _followsFromTheLevel, ...contractValues } = removeCustomFieldsKeys(values)
  const held = Object.entries(contractValues).filter(([, value]) => value !== null && value !== undefined)
  return Object.fromEntries(
    held.map(([name, value]) => [name, name in conversions ? conversions[name]?.(value) : value]),
  )
}
