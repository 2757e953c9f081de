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
 * The account is one value: the platform takes the number, its format and what belongs to them together. What the form no
 * longer shows is the old bank's.
 */
function toBankAccount(values: PersonalChanges, changes: PersonalChanges) {
  const { accountField: accountNumber, bankInformationFormat: format } = values
  const complementaryData = hasExtraField(format) ? values.extraAccountField : null
  const isChanged = ['accountField', 'bankInformationFormat', 'extraAccountField'].some(
    name => name in changes,
  )
  return isChanged && accountNumber && isBankFormat(format)
    ? { accountNumber, complementaryData, format }
    : undefined
}

/**
 * The form is one, the records behind it are many: says what each of them has to be told, if anything. The numbers of
 * countries are sorted apart, by `sortNumbers`.
 */
export const sortChanges = (values: PersonalChanges, changes: PersonalChanges) => ({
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
  bankAccount: toBankAccount(values, changes),
  ownRecord: onlyChanged({
    pronouns: changes.preferredPronouns,
    irpf: toHundredths(changes.payrollInformationType),
  }),
  taxResidence: onlyChanged({
    is_resident: changes.typeOfFiscalResidence ? changes.typeOfFiscalResidence === 'resident' : undefined,
  }),
})
