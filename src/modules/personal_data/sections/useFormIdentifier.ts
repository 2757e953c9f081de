import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { getCurrentEmployeeId, getCurrentEmployeeLegalEntityCountry } from '@/data/context'
import { unlessRefused } from '@/data/http'
import { legalEntityStore } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import { optionalText } from '@/orlim/organisms/form/fieldRules'
import type { FormField, FormSection } from '@/orlim/organisms/form/types'

import { identifierStore } from '../records/identifiers'
import { identifierTypeStore } from '../records/identifierTypes'
import type { PersonalSection, SectionParams } from './types'
import { COUNTRY_NUMBERS, isOneCountry } from '../records/requests/sortNumbers'
import { shownIdentifierCountry, validCountryIdentifier } from '../records/validCountryIdentifier'

export const identifierSchema = {
  identifierType: optionalText,
  identifier: optionalText,
  socialSecurityNumber: optionalText,
  socialSecurityNumberDe: optionalText,
  socialSecurityNumberPt: optionalText,
  socialSecurityNumberIt: optionalText,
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

/**
 * The numbers of where somebody lives come first, also one that was emptied: only a country that never had any leaves the
 * field to the employer's. The field's name says whose the number of social security is.
 */
function useShownNumbers(
  { id, country: livesIn, socialSecurityNumber }: EmployeeSettingsModel,
  employedIn: string | undefined,
) {
  const keeper = shownIdentifierCountry(livesIn, employedIn)
  const known = identifierStore().of(id, keeper)
  const own = known?.socialSecurityNumber ?? undefined
  const isApart = keeper && own !== undefined && !isOneCountry({ livesIn, employedIn })
  return {
    isNumberKept: own !== undefined || !!socialSecurityNumber,
    taxId: known?.taxId ?? undefined,
    socialSecurityNumber: own ?? socialSecurityNumber,
    numberField: isApart ? COUNTRY_NUMBERS[keeper] : 'socialSecurityNumber',
  }
}

/**
 * Reads the `identifierStore`: whoever shows the section fetches the records of the person. The section follows the
 * country that is being chosen for the address, as not every one keeps a tax ID. For observers.
 */
export function useFormIdentifier({
  employeeDetails,
  visible = true,
  canEditPersonal: enabled,
  employedIn,
}: Pick<SectionParams, 'employeeDetails' | 'visible' | 'canEditPersonal'> & {
  /** The country, where it is known. Otherwise the shared legal entities are fetched for it. */
  employedIn?: string
}): PersonalSection<(movesTo: unknown) => FormSection> {
  const { t } = useTranslation()
  const { types, ...question } = useIdentifierTypes(employeeDetails, employedIn)
  const place = employedIn ?? countryOfEmployment(employeeDetails)
  const { isNumberKept, taxId, socialSecurityNumber, numberField } = useShownNumbers(employeeDetails, place)

  const defaultValues = useMemo(
    () => ({
      identifierType: employeeDetails.identifierType,
      identifier: employeeDetails.identifier,
      socialSecurityNumber: employeeDetails.socialSecurityNumber,
      [numberField]: socialSecurityNumber || undefined,
      taxId,
    }),
    [employeeDetails, numberField, socialSecurityNumber, taxId],
  )
  const hasSocialSecurity = place?.toLowerCase() === 'es' || isNumberKept // an emptied one can be filled in again
  const socialSecurityField: FormField = {
    type: 'text',
    name: numberField,
    label: t('screens.profile.tabs.personal.identification_number.social_security_number'),
    enabled,
  }
  return {
    defaultValues,
    formSection: movesTo => ({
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
          visible:
            validCountryIdentifier(employeeDetails.country) !== null &&
            validCountryIdentifier(movesTo || employeeDetails.country) !== null,
        },
      ],
    }),
  }
}
