import { createContext, type PropsWithChildren, useContext } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { getCurrentCompanyId } from '@/data/context'
import { Loader } from '@/orlim/atoms/Loader'

import { a3innuvaJobPositionStore } from './a3innuvaJobPositions'
import { useEmployeeLegalEntityProvider } from './EmployeeLegalEntityProvider'
import { integrationCodes, useFetchSpanishContractData } from './useFetchSpanishContractData'

type ContractData = ReturnType<typeof useFetchSpanishContractData>['data'] & {
  /** Those of the payroll office, in the `a3innuvaJobPositionStore`. */
  areJobPositionsLoading: boolean
}

const ContractDataContext = createContext<ContractData | undefined>(undefined)

export function ContractDataProvider({ children }: PropsWithChildren) {
  const { legalEntity } = useEmployeeLegalEntityProvider()
  const id = Number(legalEntity?.id)
  const { data, loading } = useFetchSpanishContractData(
    Number(getCurrentCompanyId()),
    id,
    String(legalEntity?.country),
    integrationCodes.a3innuva,
  )
  const { loading: areJobPositionsLoading } = useAsyncData(async () => {
    const positions = a3innuvaJobPositionStore()
    positions.reset() // another legal entity's would be offered if the request failed
    if (id) await inTime(positions.fetch({ data: { legal_entity_id: id } })).catch(() => undefined)
  }, [id])

  if (loading) return <Loader />
  return <ContractDataContext value={{ ...data, areJobPositionsLoading }}>{children}</ContractDataContext>
}

export function useContractDataProvider(): ContractData {
  const value = useContext(ContractDataContext)
  if (!value) throw new Error('useContractDataProvider must be used within ContractDataProvider')
  return value
}
