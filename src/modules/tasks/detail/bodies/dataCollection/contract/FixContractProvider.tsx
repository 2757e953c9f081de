import { createContext, type PropsWithChildren, useContext, useEffect } from 'react'

import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../../records'
import { useContractVersion } from './useContractVersion'

interface FixContract {
  contractVersion: ContractVersionDetailFragment
}

const FixContractContext = createContext<FixContract | undefined>(undefined)

/** Nothing is there to be put right, and so all of it counts as right: the task can be closed. */
function WithoutContract() {
  const { onValuesChange } = useEmployeeDataCollectionProvider()
  const report = useEffectEvent(() => onValuesChange(DataCollectionCategory.ContractData, {}, false, true))
  useEffect(() => report(), [])
  return null
}

/** What is below it corrects one version of somebody's contract. Without a contract there is nothing below it. */
export function FixContractProvider({
  employeeId,
  children,
}: PropsWithChildren<{ employeeId: number | string }>) {
  const { contractVersion, loading, hasFailed, retry } = useContractVersion({
    employeeId: Number(employeeId),
  })
  if (loading) return <Loader />
  if (!contractVersion) return hasFailed ? <LoadFailure isPart onRetry={retry} /> : <WithoutContract />
  // Another version is another form: what was typed about this one must never be written over that one.
  return (
    <FixContractContext key={contractVersion.id} value={{ contractVersion }}>
      {children}
    </FixContractContext>
  )
}

export function useFixContractProvider(): FixContract {
  const value = useContext(FixContractContext)
  if (!value) throw new Error('useFixContractProvider must be used within FixContractProvider')
  return value
}
