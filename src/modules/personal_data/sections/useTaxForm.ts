/*
 * Builds the section that asks whether somebody is a fiscal resident, and decides whether it is
 * asked at all. The hook fetches the legal entities and the tax residences, then reads the outcome
 * from the stores and the employee instead of from the answer. Until that has loaded, the starting
 * value may rest on the nationality alone, so callers should wait for loading to end before they
 * take it.
 */
import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { unlessRefused } from '@/data/http'
import { hasFeature } from '@/data/rights'
import { taxResidencesStore } from '@/data/stores/contracts'
import { type EmployeeModel, LegalEntityModel, legalEntityStore } from '@/data/stores/people'
import { optionalText } from '@/orlim/organisms/form/fieldRules'

import type { PersonalSection, SectionParams } from './types'

export const taxSchema = { typeOfFiscalResidence: optionalText }

/**
 * One country code serves two comparisons, with the country of the legal entity and with the
 * nationality of the employee.
 */
const { es: SPAIN } = LegalEntityModel.countryDefaults

/** Only Spanish payroll asks for it. */
export const shouldShowTaxResidence = (employee: EmployeeModel, legalEntity: LegalEntityModel | undefined) =>
  (employee.isEligibleForPayroll || hasFeature('payroll_bundle')) && legalEntity?.country === SPAIN

/** Whoever has the nationality counts as resident until there is a record. */
function fiscalResidenceOf(employee: EmployeeModel) {
  // A record outweighs the nationality: a Spaniard whose record denies residence gets
  // 'not_resident'. Without a record and with another nationality nothing is chosen beforehand.
  const { taxResidence } = employee
  if (taxResidence) return taxResidence.get('is_resident') ? 'resident' : 'not_resident'
  return employee.get('nationality') === SPAIN ? 'resident' : undefined
}

/** What it starts from is there once it no longer loads. For observers. */
export function useTaxForm({
  currentEmployee,
  canEditPersonal: enabled,
  visible = true,
}: Pick<SectionParams, 'currentEmployee' | 'canEditPersonal' | 'visible'>): PersonalSection & {
  loading: boolean
  hasFailed: boolean
  retry: () => void
} {
  const { t } = useTranslation()
  const { data: _, ...state } = useAsyncData(() => {
    const data = { employee_id: currentEmployee.id }
    // Both requests are under way before either is waited for, and each is wrapped by itself, so a
    // refusal is dealt with per request.
    const questions = [legalEntityStore().fetch({ data }), taxResidencesStore().fetch({ data })]
    return Promise.all(questions.map(unlessRefused))
  }, [currentEmployee.id])
  const typeOfFiscalResidence = fiscalResidenceOf(currentEmployee)
  // Keyed by the choice itself, so a fetch that leads to the same choice keeps the same object.
  const defaultValues = useMemo(() => ({ typeOfFiscalResidence }), [typeOfFiscalResidence])
  // The spread state brings loading, hasFailed and retry. As long as the store holds no legal
  // entity its country is undefined, and the section stays hidden.
  return {
    ...state,
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.fiscal_residence.title'),
      description: t('screens.profile.tabs.personal.fiscal_residence.description'),
      visible: visible && shouldShowTaxResidence(currentEmployee, legalEntityStore().at(0)),
      fields: [
        {
          type: 'select',
          name: 'typeOfFiscalResidence',
          label: t('screens.profile.tabs.personal.fiscal_residence.type'),
          enabled,
          disableClear: true, // a record always says one of the two
          items: [
            { id: 'resident', title: t('screens.profile.tabs.personal.fiscal_residence.resident') },
            { id: 'not_resident', title: t('screens.profile.tabs.personal.fiscal_residence.not_resident') },
          ],
        },
      ],
    },
  }
}
