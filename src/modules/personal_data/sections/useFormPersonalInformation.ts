/*
 * Builds the section with somebody's general details, for their profile and for onboarding. The
 * hook gathers values from the employee's record, from the current access and from the gender
 * stores, and returns them as starting values next to the fields that show them. Each starting
 * value, each field and each rule of the schema shares one key, so a renamed field has to change
 * in all three places. Whether the fields can be edited is worked out here from the employee, not
 * handed in by the caller.
 */
import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccess } from '@/data/context'
import { unlessRefused } from '@/data/http'
import { can, hasFeature, Verbs } from '@/data/rights'
import { optionalText, requiredName } from '@/orlim/organisms/form/fieldRules'

import { genderStore, legalGenderStore } from '../records/genders'
import type { PersonalSection, SectionParams } from './types'
import { useCanEditPersonal } from './useCanEditPersonal'

export const personalInfoSchema = {
  firstName: requiredName,
  lastName: requiredName,
  preferredName: optionalText,
  preferredPronouns: optionalText,
  birthdayOn: optionalText,
  gender: optionalText,
  nationality: optionalText,
  phoneNumber: optionalText,
}

const YOUNGEST = 14

/** Born on 29 February, somebody is old enough on 1 March. */
function latestBirthday() {
  // Only the year is changed, and the time of day stays. On 10 May 2026 the latest birthday that
  // can be picked is 10 May 2012.
  const day = new Date()
  day.setFullYear(day.getFullYear() - YOUNGEST)
  return day
}

/** The genders that the law knows where the person is employed, by name, as their record keeps them. */
function useGenders(legalEntityId: number | undefined) {
  // Both lists are asked for together, and one that fails makes the whole question fail. Nothing
  // in the request depends on the legal entity, hence the empty dependencies: another entity only
  // filters anew what the stores already hold. The loading flag is taken out here and doesn't
  // reach the section's questions.
  const { loading, ...question } = useAsyncData(
    () => unlessRefused(Promise.all([genderStore().fetch(), legalGenderStore().fetch()])),
    [],
  )
  // No choices are offered while the lists load, nor for somebody without a legal entity. The id
  // of a choice is the gender's name, because the starting value of the field is compared with
  // that and not with the title.
  const genders = loading || !legalEntityId ? [] : genderStore().availablesIn(legalEntityId)
  return { ...question, genders: genders.map(({ name, displayName }) => ({ id: name, title: displayName })) }
}

/** For observers. */
export function useFormPersonalInformation({
  employeeDetails,
  currentEmployee,
  countries,
  isOnboarding = false,
}: Pick<
  SectionParams,
  'employeeDetails' | 'currentEmployee' | 'countries' | 'isOnboarding'
>): PersonalSection {
  const { t } = useTranslation()
  const enabled = useCanEditPersonal(currentEmployee)
  const { genders, ...question } = useGenders(employeeDetails.legalEntityId)
  // For somebody's own record the access wins as a whole. If it is there but lacks a first name,
  // the field starts empty and doesn't fall back to the record's first name.
  const access = useCurrentAccess()
  // The access is what a change of the names answers with. Those of a colleague are known from their record only.
  const { firstName, lastName } = (currentEmployee.isCurrent && access) || employeeDetails
  // A null becomes undefined here, so the form sees one kind of missing pronouns.
  const preferredPronouns = currentEmployee.preferredPronouns ?? undefined

  // The pronouns come from currentEmployee and the names may come from the access, so they are
  // listed as dependencies of their own. A new employeeDetails alone wouldn't tell of a change in
  // them.
  const defaultValues = useMemo(
    () => ({
      firstName: firstName ?? '', // who has none reads that it is asked for
      lastName: lastName ?? '',
      preferredName: employeeDetails.preferredName,
      preferredPronouns,
      birthdayOn: employeeDetails.dateOfBirth,
      gender: employeeDetails.gender,
      nationality: employeeDetails.nationality,
      phoneNumber: employeeDetails.phoneNumber,
    }),
    [firstName, lastName, preferredPronouns, employeeDetails],
  )
  // Onboarding changes the title and the description. The fields, their order and their rules are
  // the same in both places.
  return {
    defaultValues,
    formSection: {
      ...(isOnboarding
        ? {
            title: t('screens.tasks.onboarding.general_info.title'),
            description: t('screens.tasks.onboarding.general_info.description'),
          }
        : {
            title: t('screens.profile.tabs.personal.general_information'),
            description: t('screens.profile.tabs.personal.description'),
          }),
      questions: [question],
      fields: [
        {
          type: 'text',
          name: 'firstName',
          label: t('screens.profile.tabs.personal.first_name'),
          mandatory: true,
          enabled,
        },
        {
          type: 'text',
          name: 'lastName',
          label: t('screens.profile.tabs.personal.last_name'),
          mandatory: true,
          enabled,
        },
        {
          type: 'text',
          name: 'preferredName',
          label: t('screens.profile.tabs.personal.preferred_name'),
          enabled,
          visible: can(Verbs.sharePreferredName, currentEmployee),
        },
        {
          type: 'text',
          name: 'preferredPronouns',
          label: t('screens.profile.tabs.personal.preferred_pronouns'),
          enabled,
          visible: hasFeature('pronouns'),
        },
        {
          type: 'day',
          name: 'birthdayOn',
          label: t('screens.profile.tabs.personal.date_of_birth'),
          mandatory: true,
          enabled,
          maximumDate: latestBirthday(),
        },
        {
          type: 'select',
          name: 'gender',
          label: t('screens.profile.tabs.personal.legal_gender'),
          mandatory: true,
          enabled,
          items: genders,
        },
        {
          type: 'select',
          name: 'nationality',
          label: t('screens.profile.tabs.personal.nationality'),
          mandatory: true,
          enabled,
          items: countries,
        },
        {
          type: 'text',
          name: 'phoneNumber',
          label: t('screens.profile.tabs.personal.phone_number'),
          enabled,
        },
      ],
    },
  }
}
