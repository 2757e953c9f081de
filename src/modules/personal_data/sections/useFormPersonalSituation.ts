/*
 * Builds the section with the one field for the disability percentage. The stored number is turned
 * into a percentage and then into text before the form gets it, and the caller decides whether the
 * section shows and can be edited.
 */
import { useMemo } from 'react'

import { useTranslation } from '@/core/i18n'
import { fromCents } from '@/core/text'
import { optionalPercentage } from '@/orlim/organisms/form/fieldRules'

import type { PersonalSection, SectionParams } from './types'

/**
 * The rule checks what is typed, so it is about a percentage and not about hundredths.
 */
export const personalSituationSchema = { disabilityPercentageCents: optionalPercentage }

/** The field holds the percentage, whatever its name says; the record counts in hundredths. */
export function useFormPersonalSituation({
  employeeDetails,
  canEditPersonal: enabled,
  visible = true,
}: Pick<SectionParams, 'employeeDetails' | 'canEditPersonal' | 'visible'>): PersonalSection {
  const { t } = useTranslation()
  // A record of 3300 starts the field at '33'. Whoever saves the form has to turn the percentage
  // back into hundredths.
  const defaultValues = useMemo(
    () => ({ disabilityPercentageCents: String(fromCents(employeeDetails.disabilityPercentageCents)) }),
    [employeeDetails],
  )
  return {
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.personal_situation.title'),
      description: t('screens.profile.tabs.personal.personal_situation.description'),
      visible,
      fields: [
        {
          type: 'numeric',
          name: 'disabilityPercentageCents',
          label: t('screens.profile.tabs.personal.personal_situation.disability_percentage'),
          enabled,
        },
      ],
    },
  }
}
