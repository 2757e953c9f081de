import { joinQuestions } from '@/core/hooks'
import { useAnswer } from '@/data/graphql'
import { A3innuvaJobPositionsDocument } from '@/data/graphql/generated/operations/A3innuvaJobPositions'
import { CompanyInstallationsDocument } from '@/data/graphql/generated/operations/CompanyInstallations'
import { LegalEntityModel } from '@/data/stores/people'

/** What the platform's catalogue calls the integrations that it offers. */
export const integrationCodes = { a3innuva: '148642324' } as const

/** What only Spanish contracts are asked for: the jobs of the payroll office, and whether the company works with it. */
export function useFetchSpanishContractData(
  companyId: number,
  legalEntityId: number,
  country: string,
  integrationDatoId: string,
) {
  const skip = country !== LegalEntityModel.countryDefaults.es
  const positions = useAnswer(A3innuvaJobPositionsDocument, {
    variables: { legalEntityIds: [legalEntityId] },
    skip,
  })
  const installations = useAnswer(CompanyInstallationsDocument, {
    variables: { companyIds: [companyId], integrationDatoId },
    skip,
  })
  return {
    ...joinQuestions([positions, installations]),
    loading: positions.loading || installations.loading,
    data: {
      a3innuvaJobPositions: positions.data?.contracts?.spanishA3innuvaJobPositionsConnection.nodes ?? [],
      companyInstallations: installations.data?.marketplace?.companyInstallationsConnection.nodes ?? [],
    },
  }
}
