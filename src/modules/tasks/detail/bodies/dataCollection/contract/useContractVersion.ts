import { DateTime } from 'luxon'
import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'
import { ContractVersionsDocument } from '@/data/graphql/generated/operations/ContractVersions'

/** Asked anew whenever a section opens: its form sends everything that it holds, and must not hold yesterday's. */
export function useContractVersions({ employeeId }: { employeeId: number }) {
  const { data, ...state } = useAnswer(ContractVersionsDocument, {
    variables: { employeeIds: [employeeId] },
    fetchPolicy: 'network-only',
  })
  return { ...state, contractVersions: data?.contracts?.contractVersionsConnection.nodes }
}

/** The version that a correction is about: the one in force, or else the first one to come. */
export function selectContractVersion(
  versions: readonly ContractVersionDetailFragment[],
  today = DateTime.now().toISODate(),
): ContractVersionDetailFragment | undefined {
  const dayOf = ({ effectiveOn }: ContractVersionDetailFragment) => effectiveOn?.slice(0, 10) ?? ''
  const sorted = [...versions].sort((one, other) => dayOf(one).localeCompare(dayOf(other)))
  return sorted.findLast(version => dayOf(version) <= today) ?? sorted[0]
}

/** Chosen when the versions arrive. Midnight alone must not move a half-filled form on to the next version. */
export function useContractVersion({ employeeId }: { employeeId: number }) {
  const { contractVersions, ...state } = useContractVersions({ employeeId })
  const contractVersion = useMemo(
    () => contractVersions && selectContractVersion(contractVersions),
    [contractVersions],
  )
  return { ...state, contractVersion }
}
