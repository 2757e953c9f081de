import { Features, useFeatureAvailability } from '@/data/availability'
import { SignableOrganizationPerCountry } from '@/data/stores/expenses'

type Country = keyof typeof SignableOrganizationPerCountry

/** Countries whose tax agency takes a signed picture in place of the paper. */
export const homologatedCountries = Object.keys(SignableOrganizationPerCountry)

const isHomologated = (country: string | undefined): country is Country =>
  country !== undefined && homologatedCountries.includes(country)

/** Whether receipts are signed for a tax agency, and for which. One feature decides for all countries. */
export function useExpensesTaxAgencyHomologation(country: string | undefined) {
  const { featureAvailability, ...question } = useFeatureAvailability(Features.expenses_aeat)
  if (!isHomologated(country)) return { questions: [], enabled: false, organization: null }
  return {
    questions: [question],
    enabled: featureAvailability.available,
    organization: SignableOrganizationPerCountry[country],
  }
}
