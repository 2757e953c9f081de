/*
 * Loads the Spanish contract data and the payroll office's job positions for the employee's legal
 * entity, and hands both down through one context. The contract data holds the children back: they
 * see a loader or a failure until it is there. The positions do not; their loading state travels
 * along as `jobPositions`, and whoever reads the context decides whether to wait for them. It has
 * to stand below EmployeeLegalEntityProvider, whose legal entity decides what is fetched.
 */
import { createContext, type PropsWithChildren, useContext } from 'react'

import { useAsyncData } from '@/core/hooks'
import { getCurrentCompanyId } from '@/data/context'
import { requireSuccess } from '@/data/http'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { a3innuvaJobPositionStore } from './a3innuvaJobPositions'
import { useEmployeeLegalEntityProvider } from './EmployeeLegalEntityProvider'
import { integrationCodes, useFetchSpanishContractData } from './useFetchSpanishContractData'

type ContractData = ReturnType<typeof useFetchSpanishContractData>['data'] & {
  /** Those of the payroll office, in the `a3innuvaJobPositionStore`. */
  jobPositions: { loading: boolean; hasFailed: boolean; retry: () => void }
}

const ContractDataContext = createContext<ContractData | undefined>(undefined)

export function ContractDataProvider({ children }: PropsWithChildren) {
  const { legalEntity } = useEmployeeLegalEntityProvider()
  // Without a legal entity this is NaN, which is falsy: the check of `id` below then skips the
  // request and leaves the store emptied.
  const id = Number(legalEntity?.id)
  const { data, loading, hasFailed, retry } = useFetchSpanishContractData(
    Number(getCurrentCompanyId()),
    id,
    String(legalEntity?.country),
    integrationCodes.a3innuva,
  )
  const jobPositions = useAsyncData(async () => {
    const positions = a3innuvaJobPositionStore()
    positions.reset() // another legal entity's would be offered if the request failed
    if (id) requireSuccess(await positions.fetch({ data: { legal_entity_id: id } }))
  }, [id])

  if (loading) return <Loader />
  if (hasFailed) return <LoadFailure isPart onRetry={retry} />
  return <ContractDataContext value={{ ...data, jobPositions }}>{children}</ContractDataContext>
}

export function useContractDataProvider(): ContractData {
  const value = useContext(ContractDataContext)
  if (!value) throw new Error('useContractDataProvider must be used within ContractDataProvider')
  return value
}
