/*
 * Builds the section for an emergency contact, a name and a phone number, from the employee's
 * settings.
 */
import { useMemo } from 'react'

import { useTranslation } from '@/core/i18n'
import { optionalText } from '@/orlim/organisms/form/fieldRules'

import type { PersonalSection, SectionParams } from './types'

/**
 * Both keys are also the names of the fields and of the starting values, so they change together.
 */
export const emergencyContactSchema = { contactName: optionalText, contactNumber: optionalText }

export function useFormEmergencyContact({
  employeeDetails,
  canEditPersonal: enabled,
  visible = true,
}: Pick<SectionParams, 'employeeDetails' | 'canEditPersonal' | 'visible'>): PersonalSection {
  const { t } = useTranslation()
  // Made anew only for another `employeeDetails` object, so that a mere render does not look like
  // new data to the form.
  const defaultValues = useMemo(
    () => ({ contactName: employeeDetails.contactName, contactNumber: employeeDetails.contactNumber }),
    [employeeDetails],
  )
  return {
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.emergency_contact.title'),
      description: t('screens.profile.tabs.personal.emergency_contact.description'),
      visible,
      fields: [
        {
          type: 'text',
          name: 'contactName',
          label: t('screens.profile.tabs.personal.emergency_contact.name'),
          enabled,
        },
        {
          type: 'text',
          name: 'contactNumber',
          label: t('screens.profile.tabs.personal.emergency_contact.phone_number'),
          enabled,
        },
      ],
    },
  }
}
