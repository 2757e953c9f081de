/*
 * Builds the address section of the form about an employee. The values come from the employee's
 * settings and the countries from the caller, while the schema is exported apart for whoever
 * validates the form. The section holds no state and saves nothing.
 */
import { useMemo } from 'react'

import { useTranslation } from '@/core/i18n'
import { optionalText } from '@/orlim/organisms/form/fieldRules'

import type { PersonalSection, SectionParams } from './types'

/**
 * The keys are the names of the fields below and of the starting values; a field that is renamed
 * has to be renamed in all three.
 */
export const adressSchema = {
  addressLine1: optionalText,
  addressLine2: optionalText,
  city: optionalText,
  postalCode: optionalText,
  state: optionalText,
  country: optionalText,
}

/**
 * `enabled` goes to all the fields alike, and `visible` to the section as a whole.
 */
export function useFormAddress({
  employeeDetails,
  canEditPersonal: enabled,
  countries,
  visible = true,
}: Pick<SectionParams, 'employeeDetails' | 'canEditPersonal' | 'countries' | 'visible'>): PersonalSection {
  const { t } = useTranslation()
  // The same object as long as the record is the same, as `PersonalSection` promises. The record
  // spells its two lines `addessLine1` and `addessLine2`; here they get the names that the form
  // uses.
  const defaultValues = useMemo(
    () => ({
      addressLine1: employeeDetails.addessLine1,
      addressLine2: employeeDetails.addessLine2,
      city: employeeDetails.city,
      postalCode: employeeDetails.postalCode,
      state: employeeDetails.state,
      country: employeeDetails.country,
    }),
    [employeeDetails],
  )
  // Unlike the starting values, the section is built anew at each render, so its identity says
  // nothing about a change.
  return {
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.address.title'),
      description: t('screens.profile.tabs.personal.address.description'),
      visible,
      fields: [
        {
          type: 'text',
          name: 'addressLine1',
          label: t('screens.profile.tabs.personal.address.address_1'),
          mandatory: true,
          enabled,
        },
        {
          type: 'text',
          name: 'addressLine2',
          label: t('screens.profile.tabs.personal.address.address_2'),
          placeholder: t('common.optional'),
          enabled,
        },
        {
          type: 'text',
          name: 'city',
          label: t('screens.profile.tabs.personal.address.city'),
          mandatory: true,
          enabled,
        },
        {
          type: 'text',
          name: 'postalCode',
          label: t('screens.profile.tabs.personal.address.postal_code'),
          mandatory: true,
          enabled,
        },
        {
          type: 'text',
          name: 'state',
          label: t('screens.profile.tabs.personal.address.state'),
          mandatory: true,
          enabled,
        },
        {
          type: 'select',
          name: 'country',
          label: t('screens.profile.tabs.personal.address.country'),
          mandatory: true,
          enabled,
          items: countries,
        },
      ],
    },
  }
}
