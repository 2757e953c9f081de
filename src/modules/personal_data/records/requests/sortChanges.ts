import { readRate, toCents } from '@/core/money'

import { hasExtraField, isBankFormat } from '../bankFormats'
import type { NumberField } from './sortNumbers'

type PersonalField =
  | NumberField
  | 'accountField'
  | 'addressLine1'
  | 'addressLine2'
  | 'bankInformationFormat'
  | 'birthdayOn'
  | 'city'
  | 'contactName'
  | 'contactNumber'
  | 'country'
  | 'disabilityPercentageCents'
  | 'extraAccountField'
  | 'firstName'
  | 'gender'
  | 'identifier'
  | 'identifierType'
  | 'lastName'
  | 'nationality'
  | 'payrollInformationType'
  | 'phoneNumber'
  | 'postalCode'
  | 'preferredName'
  | 'preferredPronouns'
  | 'state'
  | 'typeOfFiscalResidence'

/** By the names that the sections give their fields. */
export type PersonalChanges = { [Field in PersonalField]?: string | null }

/** A typed percentage as the platform counts it. An emptied one is none; what is no number, no form lets through. */
const toHundredths = (text: string | null | undefined) =>
  text === undefined ? undefined : (toCents(readRate(text ?? '')) ?? 0)

/** Leaves out what was not changed; nothing when that is all. */
function onlyChanged<Fields extends object>(fields: Fields): Partial<Fields> | undefined {
  const changed = Object.entries(fields).filter(([, value]) => value !== undefined)
  return changed.length > 0 ? (Object.fromEntries(changed) as Partial<Fields>) : undefined
}

/**
 * An account is saved as it stands in the form, all of it: the parts of two make none. Only an IBAN's bank code that was
 * changed alone joins the number that the platform has by now.
 */
export function withWholeAccount(
  changes: PersonalChanges,
  { bankInformationFormat, accountField, extraAccountField }: PersonalChanges,
): PersonalChanges {
  const isCodeNew = 'extraAccountField' in changes && bankInformationFormat !== 'iban'
  const isNew = 'accountField' in changes || 'bankInformationFormat' in changes || isCodeNew
  return isNew ? { ...changes, bankInformationFormat, accountField, extraAccountField } : changes
}

export type BankAccount = { [Part in 'accountNumber' | 'format' | 'complementaryData']?: string | null }

/**
 * The platform takes an account whole, and none without its number or format. What the form no longer shows is the old
 * bank's.
 */
export function toWholeAccount({ accountNumber, format, complementaryData }: BankAccount) {
  return accountNumber && isBankFormat(format)
    ? { accountNumber, format, complementaryData: hasExtraField(format) ? (complementaryData ?? null) : null }
    : undefined
}

/**
 * The form is one, the records behind it are many: says what each of them has to be told, if anything. The numbers of
 * countries are sorted apart, by `sortNumbers`.
 */
export const sortChanges = (changes: PersonalChanges) => ({
  names: onlyChanged({ firstName: changes.firstName, lastName: changes.lastName }),
  employee: onlyChanged({
    birthdayOn: changes.birthdayOn === '' ? null : changes.birthdayOn,
    city: changes.city,
    contactName: changes.contactName,
    contactNumber: changes.contactNumber,
    country: changes.country,
    disabilityPercentageCents: toHundredths(changes.disabilityPercentageCents),
    gender: changes.gender,
    gqlAddressLine1: changes.addressLine1,
    gqlAddressLine2: changes.addressLine2,
    identifier: changes.identifier,
    identifierType: changes.identifierType,
    nationality: changes.nationality,
    phoneNumber: changes.phoneNumber,
    postalCode: changes.postalCode,
    preferredName: changes.preferredName,
    socialSecurityNumber: changes.socialSecurityNumber,
    state: changes.state,
  }),
  bankAccount:
    changes.accountField === '' // an account can be changed, not taken away
      ? undefined
      : onlyChanged({
          accountNumber: changes.accountField,
          format: changes.bankInformationFormat,
          complementaryData: changes.extraAccountField,
        }),
  ownRecord: onlyChanged({
    pronouns: changes.preferredPronouns,
    irpf: toHundredths(changes.payrollInformationType),
  }),
  taxResidence: onlyChanged({
    is_resident: changes.typeOfFiscalResidence ? changes.typeOfFiscalResidence === 'resident' : undefined,
  }),
})
