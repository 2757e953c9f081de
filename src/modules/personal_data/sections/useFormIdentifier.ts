import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { getCurrentEmployeeId, getCurrentEmployeeLegalEntityCountry } from '@/data/context'
import { unlessRefused } from '@/data/http'
import { legalEntityStore } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import { optionalText } from '@/orlim/organisms/form/fieldRules'
import type { FormField } from '@/orlim/organisms/form/types'

import { identifierStore } from '../records/identifiers'
import { identifierTypeStore } from '../records/identifierTypes'
import type { PersonalSection, SectionParams } from './types'
import { validCountryIdentifier } from '../records/validCountryIdentifier'

export const identifierSchema = {
  identifierType: optionalText,
  identifier: optionalText,
  socialSecurityNumber: optionalText,
  taxId: optionalText,
}

const countryOfEmployment = ({ id, legalEntityId }: EmployeeSettingsModel) =>
  id === getCurrentEmployeeId()
    ? getCurrentEmployeeLegalEntityCountry()
    : legalEntityStore().get(legalEntityId)?.country

/** The kinds of document that the country knows in which the person is employed. */
function useIdentifierTypes({ id }: EmployeeSettingsModel, employedIn: string | undefined) {
  const fetch = async () => {
    if (!employedIn) await legalEntityStore().fetch({ data: { employee_id: id } })
    return identifierTypeStore().fetch({ data: { country: employedIn ?? legalEntityStore().at(0)?.country } })
  }
  const { loading, ...question } = useAsyncData(() => unlessRefused(fetch()), [id, employedIn])
  return { ...question, types: loading ? [] : identifierTypeStore().toJS() }
}

/** Reads the `identifierStore`: whoever shows the section fetches the records of the person. For observers. */
export function useFormIdentifier({
  employeeDetails,
  visible = true,
  canEditPersonal: enabled,
  employedIn,
}: Pick<SectionParams, 'employeeDetails' | 'visible' | 'canEditPersonal'> & {
  /** The country, where it is known. Otherwise the shared legal entities are fetched for it. */
  employedIn?: string
}): PersonalSection {
  const { t } = useTranslation()
  const { types, ...question } = useIdentifierTypes(employeeDetails, employedIn)
  const known = identifierStore().of(employeeDetails.id)
  const taxId = known?.taxId ?? undefined
  const socialSecurityNumber = known?.socialSecurityNumber || employeeDetails.socialSecurityNumber

  const defaultValues = useMemo(
    () => ({
      identifierType: employeeDetails.identifierType,
      identifier: employeeDetails.identifier,
      socialSecurityNumber,
      taxId,
    }),
    [employeeDetails, socialSecurityNumber, taxId],
  )
  const hasSocialSecurity =
    (employedIn ?? countryOfEmployment(employeeDetails))?.toLowerCase() === 'es' || !!socialSecurityNumber
  const socialSecurityField: FormField = {
    type: 'text',
    name: 'socialSecurityNumber',
    label: t('screens.profile.tabs.personal.identification_number.social_security_number'),
    enabled,
  }
  return {
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.identification_number.title'),
      description: t('screens.profile.tabs.personal.identification_number.description'),
      visible,
      questions: [question],
      fields: [
        {
          type: 'select',
          name: 'identifierType',
          label: t('screens.profile.tabs.personal.identification_number.type'),
          enabled,
          items: types.map(({ slug = '', label = '' }) => ({ id: slug, title: label })),
        },
        {
          type: 'text',
          name: 'identifier',
          label: t('screens.profile.tabs.personal.identification_number.number'),
          enabled,
        },
        ...(hasSocialSecurity ? [socialSecurityField] : []),
        {
          type: 'text',
          name: 'taxId',
          label: t('screens.profile.tabs.personal.identification_number.tax_id'),
          enabled,
          visible: validCountryIdentifier(employeeDetails.country) !== null,
        },
      ],
    },
  }
}
