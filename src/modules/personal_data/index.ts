/**
 * What an employee can put right about themselves, or somebody else for them: sections of a form, each with the rules
 * for its fields. Whoever shows one decides which others stand beside it, and saves what was typed.
 */
export { identifierStore } from './records/identifiers'
export { useCanEditPersonal } from './sections/useCanEditPersonal'
export { useCountries } from './sections/useCountries'
export { isBankFormat } from './sections/bankFormats'
export { adressSchema, useFormAddress } from './sections/useFormAddress'
export { bankSchema, useFormBank } from './sections/useFormBank'
export { emergencyContactSchema, useFormEmergencyContact } from './sections/useFormEmergencyContact'
export { identifierSchema, useFormIdentifier } from './sections/useFormIdentifier'
export { payrollSchema, useFormPayroll } from './sections/useFormPayroll'
export { personalInfoSchema, useFormPersonalInformation } from './sections/useFormPersonalInformation'
export { personalSituationSchema, useFormPersonalSituation } from './sections/useFormPersonalSituation'
export { taxSchema, useTaxForm } from './sections/useTaxForm'
export { validCountryIdentifier } from './sections/validCountryIdentifier'
