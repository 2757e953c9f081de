/*
 * Builds the profile form as plain data: general information, time off, teams and custom fields,
 * in that order. The rights decide which fields are enabled and, for the company identifier, also
 * whether it is visible. The sections for teams and custom fields are invisible while they have
 * nothing to list. The names managerId, timeoffManagerId, locationId and companyIdentifier are
 * also the keys by which useSaveProfile picks its changes, so they must be spelled alike in both
 * places.
 */
import { useTranslation } from '@/core/i18n'
import { useLocations } from '@/data/context'
import type { FormField, FormSection } from '@/orlim/organisms/form/types'

import type { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'
import { ManagerField } from './ManagerField'
import { Teams } from './Teams'
import type { useProfileRights } from './useProfileRights'

/**
 * The right is handed over twice, as enabled on the field and turned round as disabled on the
 * element, because the element is created here with props of its own.
 */
const createManagerField = (name: string, label: string, enabled: boolean): FormField => ({
  type: 'component',
  name,
  label,
  enabled,
  component: <ManagerField name={name} label={label} disabled={!enabled} />,
})

/** What the form shows, as far as the person may see it, and lets them change what they may change. */
export function useProfileSections(
  employee: EmployeeSettingsModel,
  rights: ReturnType<typeof useProfileRights>,
  customFields: FormField[],
): FormSection[] {
  const { t } = useTranslation()
  const { locations } = useLocations()
  const { question, canEditManager, canEditLocation, canSeeIdentifier, canEditIdentifier } = rights
  // The list is built anew on each render, so a right that is answered later shows with the next
  // one. Only the first section carries the question, since the identifier rights that it asks for
  // bear on a field there.
  return [
    {
      title: t('screens.profile.tabs.profile.general_information'),
      description: t('screens.profile.tabs.profile.description'),
      questions: [question],
      fields: [
        createManagerField('managerId', t('screens.profile.tabs.profile.manager'), canEditManager),
        { type: 'text', name: 'email', label: t('screens.profile.tabs.profile.email'), enabled: false },
        {
          type: 'select',
          name: 'locationId',
          label: t('screens.profile.tabs.profile.workplace'),
          enabled: canEditLocation,
          items: locations.map(({ id, name }) => ({ id, title: name })),
        },
        {
          type: 'text',
          name: 'legalEntity',
          label: t('screens.profile.tabs.profile.legal_entity'),
          enabled: false,
        },
        {
          type: 'text',
          name: 'companyIdentifier',
          label: t('screens.profile.tabs.profile.employee_company_indentifier'),
          enabled: canEditIdentifier,
          visible: canSeeIdentifier,
        },
      ],
    },
    {
      title: t('screens.profile.tabs.profile.timeoff.title'),
      description: t('screens.profile.tabs.profile.timeoff.description'),
      fields: [
        createManagerField(
          'timeoffManagerId',
          t('screens.profile.tabs.profile.timeoff.manager'),
          canEditManager,
        ),
      ],
    },
    {
      title: t('screens.profile.tabs.profile.teams.title'),
      description: t('screens.profile.tabs.profile.teams.description'),
      visible: employee.teams.length > 0,
      fields: [{ type: 'component', name: 'teams', label: '', component: <Teams employee={employee} /> }],
    },
    {
      title: t('screens.profile.tabs.profile.custom_fields.title'),
      description: t('screens.profile.tabs.profile.custom_fields.description'),
      visible: customFields.length > 0,
      fields: customFields,
    },
  ]
}
