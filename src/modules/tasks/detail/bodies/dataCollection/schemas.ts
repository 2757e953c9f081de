import { z } from 'zod'

import { t } from '@/core/i18n'
import { hasExtraField } from '@/modules/personal_data'
import { optionalPercentage, optionalText } from '@/orlim/organisms/form/fieldRules'
import type { FormValues } from '@/orlim/organisms/form/types'

import { idValidationStrategies } from './idValidationStrategies'

// Stricter than the rules of the profile, where somebody puts one thing right and leaves the rest: a task wants all of it.

const mandatory = { error: () => t('screens.tasks.types.data_collection.mandatory_field') }

/** May be absent, but not emptied. */
export const nonEmpty = () => z.string().min(1, mandatory).optional()

export const isValidPhoneNumber = (text: string | undefined) =>
  !text || /^\d+$/.test(text.replace(/[-()\s]/g, ''))

/** What came from elsewhere, such as a phone number with its "+34", is right until somebody changes it. */
const unlessStored = (stored: unknown, isRight: (text: string) => boolean) => (text: string | undefined) =>
  !text || text === stored || isRight(text)

const phoneNumber = (stored: unknown) =>
  nonEmpty().refine(unlessStored(stored, isValidPhoneNumber), {
    error: () => t('screens.tasks.types.data_collection.invalid_phone_number'),
  })

/** Kept as typed, blanks and all. */
const name = z.string().refine(text => text.trim() !== '', mandatory)

export const personalInfoSchema = (stored: FormValues) =>
  z.object({
    firstName: name,
    lastName: name,
    preferredName: optionalText,
    preferredPronouns: optionalText,
    birthdayOn: nonEmpty(),
    gender: nonEmpty(),
    nationality: nonEmpty(),
    phoneNumber: phoneNumber(stored.phoneNumber),
  })

export const adressSchema = z.object({
  addressLine1: nonEmpty(),
  addressLine2: optionalText,
  city: nonEmpty(),
  postalCode: nonEmpty(),
  state: nonEmpty(),
  country: nonEmpty(),
})

export const emergencyContactSchema = (stored: FormValues) =>
  z.object({ contactName: nonEmpty(), contactNumber: phoneNumber(stored.contactNumber) })

const notANumber = { error: () => t('screens.tasks.types.data_collection.invalid_number') }

const isWholePercentage = (text: string) => /^\d+$/.test(text) && Number(text) <= 100

export const payrollSchema = (stored: FormValues) =>
  z.object({
    payrollInformationType: z
      .string()
      .min(1, notANumber)
      .refine(unlessStored(stored.payrollInformationType, isWholePercentage), notANumber)
      .optional(),
  })

export const personalSituationSchema = z.object({
  disabilityPercentageCents: optionalPercentage.refine(text => text !== '', mandatory),
})

export const bankSchema = z
  .object({ bankInformationFormat: nonEmpty(), accountField: nonEmpty(), extraAccountField: optionalText })
  .refine(
    ({ bankInformationFormat, extraAccountField }) =>
      extraAccountField !== '' || !hasExtraField(bankInformationFormat), // nobody can fill in what isn't shown
    { path: ['extraAccountField'], ...mandatory },
  )

/** Numbers follow the rules of the country in which the person is employed. */
export const identifierSchema = (country: string | undefined) =>
  z
    .object({
      identifierType: nonEmpty(),
      identifier: nonEmpty(),
      socialSecurityNumber: nonEmpty(),
      // Of another country, which has rules of its own.
      socialSecurityNumberDe: nonEmpty(),
      socialSecurityNumberPt: nonEmpty(),
      socialSecurityNumberIt: nonEmpty(),
      taxId: optionalText,
    })
    .superRefine(({ identifierType, identifier, socialSecurityNumber, ...others }, context) => {
      const isOfEmployer =
        !others.socialSecurityNumberDe && !others.socialSecurityNumberPt && !others.socialSecurityNumberIt
      const complaints = {
        identifier: idValidationStrategies(country, identifierType, identifier).errors(),
        socialSecurityNumber: idValidationStrategies(
          country,
          'social_security_number',
          isOfEmployer ? socialSecurityNumber : undefined, // otherwise it isn’t on the screen
        ).errors(),
      }
      for (const [field, message] of Object.entries(complaints)) {
        if (message) context.addIssue({ code: 'custom', path: [field], message })
      }
    })
