/**
 * What an employee can put right about themselves, or somebody else for them: sections of a form, each with the rules
 * for its fields. Whoever shows one decides which others stand beside it, and saves what was typed.
 */
export { fetchLegalEntityOf } from './records/fetchLegalEntityOf'
export { identifierStore } from './records/identifiers'
export {
  type CustomFieldFailure,
  describeFailures,
  readTyped,
  saveCustomFields,
} from './records/questions/saveCustomFields'
export { useEmployeeQuestion } from './records/questions/useEmployeeQuestion'
export type { EmployeeQuestion } from './records/questions/useEmployeeQuestionData'
export { type PersonalChanges, withWholeAccount } from './records/requests/sortChanges'
export { useEmployeeActions } from './records/requests/useEmployeeActions'
export { usePersonalRequests } from './records/requests/usePersonalRequests'
export { useCanEditPersonal } from './sections/useCanEditPersonal'
export { useCountries } from './sections/useCountries'
export { hasExtraField, isBankFormat } from './records/bankFormats'
export { adressSchema, useFormAddress } from './sections/useFormAddress'
export { bankSchema, useFormBank } from './sections/useFormBank'
export { emergencyContactSchema, useFormEmergencyContact } from './sections/useFormEmergencyContact'
export { identifierSchema, useFormIdentifier } from './sections/useFormIdentifier'
export { payrollSchema, useFormPayroll } from './sections/useFormPayroll'
export { personalInfoSchema, useFormPersonalInformation } from './sections/useFormPersonalInformation'
export { personalSituationSchema, useFormPersonalSituation } from './sections/useFormPersonalSituation'
export { taxSchema, useTaxForm } from './sections/useTaxForm'
export { shownIdentifierCountry, validCountryIdentifier } from './records/validCountryIdentifier'
