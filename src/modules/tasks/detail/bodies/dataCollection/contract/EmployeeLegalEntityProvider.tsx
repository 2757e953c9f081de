/*
 * Loads the legal entity that employs the task's affectee and shares it through a context,
 * together with whether it is Spanish. The children are drawn only once the load has ended without
 * a failure, so readers need no loading state of their own. Another affectee's id starts another
 * load.
 */
import { createContext, type PropsWithChildren, useContext } from 'react'

import { useAsyncData } from '@/core/hooks'
import { LegalEntityModel } from '@/data/stores/people'
import { fetchLegalEntityOf } from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { useEmployeeDataCollectionProvider } from '../../../../records'

interface EmployeeLegalEntity {
  /**
   * May be undefined even after a finished load, so whoever needs its id has to check for it, as
   * ContractFieldForm does.
   */
  legalEntity: LegalEntityModel | undefined
  isSpanish: boolean
}

const EmployeeLegalEntityContext = createContext<EmployeeLegalEntity | undefined>(undefined)

/** Whom the person that the task is about is employed by. */
export function EmployeeLegalEntityProvider({ children }: PropsWithChildren) {
  const { affectee } = useEmployeeDataCollectionProvider()
  const load = () => fetchLegalEntityOf(affectee?.id)
  const { data: legalEntity, loading, hasFailed, retry } = useAsyncData(load, [affectee?.id])
  if (loading) return <Loader />
  if (hasFailed) return <LoadFailure isPart onRetry={retry} />
  const isSpanish = legalEntity?.country === LegalEntityModel.countryDefaults.es
  return (
    <EmployeeLegalEntityContext value={{ legalEntity, isSpanish }}>{children}</EmployeeLegalEntityContext>
  )
}

export function useEmployeeLegalEntityProvider(): EmployeeLegalEntity {
  const value = useContext(EmployeeLegalEntityContext)
  if (!value) {
    throw new Error('useEmployeeLegalEntityProvider must be used within EmployeeLegalEntityProvider')
  }
  return value
}
