/*
 * Builds the bank section, whose account fields depend on the format chosen in the form. The hook
 * settles the starting values and returns a function, which the form calls with its current values
 * to get the fitting labels.
 */
import { useMemo } from 'react'

import { useTranslation } from '@/core/i18n'
import { optionalText } from '@/orlim/organisms/form/fieldRules'
import type { FormSection, FormValues } from '@/orlim/organisms/form/types'

import { BANK_FORMATS, formatIn, isBankFormat } from '../records/bankFormats'
import type { PersonalSection, SectionParams } from './types'

export const bankSchema = {
  bankInformationFormat: optionalText,
  accountField: optionalText,
  extraAccountField: optionalText,
}

/** The section follows the format that is chosen in the form, so it is asked for with the form's values. For observers. */
export function useFormBank({
  employeeDetails,
  canEditPersonal: enabled,
  visible = true,
  isOnboarding = false,
}: Omit<SectionParams, 'countries'>): PersonalSection<(values: FormValues) => FormSection> {
  const { t } = useTranslation()
  // An empty format falls back to the country as well: without one, somebody in 'de' starts with
  // 'iban'.
  const format = employeeDetails.bankNumberFormat || formatIn(employeeDetails.country) // of one record with the number
  const defaultValues = useMemo(
    () => ({
      bankInformationFormat: format,
      accountField: employeeDetails.bankNumber,
      extraAccountField: employeeDetails.swiftBic,
    }),
    [format, employeeDetails],
  )
  const heading = isOnboarding
    ? {
        title: t('screens.tasks.onboarding.general_info.title'),
        description: t('screens.tasks.onboarding.general_info.description'),
      }
    : {
        title: t('screens.profile.tabs.personal.bank_information.title'),
        description: t('screens.profile.tabs.personal.bank_information.description'),
      }
  // The ids are the keys of `BANK_FORMATS`, so the chosen id leads back to its labels in
  // `formSection`.
  const items = Object.entries(BANK_FORMATS).map(([id, { title }]) => ({ id, title: t(title) }))

  const formSection = ({ bankInformationFormat }: FormValues): FormSection => {
    // Nothing chosen yet, or an unknown value, gets the labels of 'other', so the lookup cannot
    // fail.
    const { account, extra } =
      BANK_FORMATS[isBankFormat(bankInformationFormat) ? bankInformationFormat : 'other']
    // The second account field stays in the list even for a format without one, such as 'clabe'.
    // It is then hidden and has an empty label.
    return {
      ...heading,
      visible,
      fields: [
        {
          type: 'select',
          name: 'bankInformationFormat',
          label: t('screens.profile.tabs.personal.bank_information.account_number_format'),
          mandatory: true,
          enabled,
          items,
        },
        { type: 'text', name: 'accountField', label: t(account), mandatory: true, enabled },
        { type: 'text', name: 'extraAccountField', label: extra ? t(extra) : '', enabled, visible: !!extra },
      ],
    }
  }
  return { defaultValues, formSection }
}
