/*
 * Feeds form values to the task's schemas and compares the messages that come out, in their order.
 * Each row holds a schema, the values and the messages expected, where an empty list means that
 * the values are accepted. The messages are compared as English texts, so a change of translation
 * breaks these tests as much as a change of rule.
 */
import { initializeI18n } from '@/core/i18n'
import type { FormValues } from '@/orlim/organisms/form/types'

import {
  bankSchema,
  emergencyContactSchema,
  identifierSchema,
  payrollSchema,
  personalInfoSchema,
  personalSituationSchema,
} from './schemas'

// The schemas look their messages up only when something is wrong, so the translations have to be
// set up before the first row runs.
beforeAll(() => void initializeI18n())

const MANDATORY = 'This field is mandatory'
const NO_PHONE = 'Please enter a valid phone number'
const NO_NUMBER = 'This field must be a number'
const WRONG = 'The value is not valid'
const NO_TYPE = 'Choose an ID'
/**
 * The blank before the last name is deliberate: a name is refused only if nothing is left after
 * trimming.
 */
const ada = { firstName: 'Ada', lastName: ' Gil' }
/**
 * None of these would pass if newly typed: the plus sign is no digit, and 15.25 is no whole
 * number. They are accepted only while they equal what was stored.
 */
const stored = { phoneNumber: '+34 600 1', contactNumber: '+34 600 2', payrollInformationType: '15.25' }

// Phone numbers lose brackets, hyphens and spaces first: '(612) 345-678' becomes '612345678' and
// passes, while '(+34) 612-345-678' keeps its plus and fails. An emptied field gives one message,
// not two, because the second check lets empty text through. The row for 'fr' shows that the check
// across fields still runs after a single field has failed.
test.each([
  [personalInfoSchema(stored), { ...ada, phoneNumber: '(612) 345-678' }, []],
  [personalInfoSchema(stored), { ...ada, preferredName: '', phoneNumber: undefined }, []],
  [personalInfoSchema(stored), { ...ada, phoneNumber: '(+34) 612-345-678' }, [NO_PHONE]],
  [personalInfoSchema(stored), { ...ada, phoneNumber: '+34 600 1' }, []],
  [personalInfoSchema(stored), { ...ada, firstName: '   ', phoneNumber: '' }, [MANDATORY, MANDATORY]],
  [emergencyContactSchema(stored), { contactName: '', contactNumber: 'Eva' }, [MANDATORY, NO_PHONE]],
  [emergencyContactSchema(stored), { contactName: 'Eva', contactNumber: '+34 600 2' }, []],
  [payrollSchema(stored), { payrollInformationType: '15' }, []],
  [payrollSchema(stored), { payrollInformationType: '15.25' }, []],
  [payrollSchema(stored), { payrollInformationType: '150' }, [NO_NUMBER]],
  [payrollSchema(stored), { payrollInformationType: '15.5' }, [NO_NUMBER]],
  [payrollSchema({ payrollInformationType: '' }), { payrollInformationType: '' }, [NO_NUMBER]],
  [personalSituationSchema, { disabilityPercentageCents: '33,5' }, []],
  [personalSituationSchema, { disabilityPercentageCents: 'a third' }, [NO_NUMBER]],
  [personalSituationSchema, { disabilityPercentageCents: '' }, [MANDATORY]],
  [bankSchema, { bankInformationFormat: 'iban', accountField: 'ES91', extraAccountField: '' }, [MANDATORY]],
  [bankSchema, { bankInformationFormat: 'clabe', accountField: '0021', extraAccountField: '' }, []],
  [bankSchema, { bankInformationFormat: 'other', accountField: '', extraAccountField: '' }, [MANDATORY]],
  [identifierSchema('es'), { identifierType: 'dni', identifier: '12.345.678-Z' }, []],
  [identifierSchema('es'), { identifierType: 'dni', identifier: '12345678A' }, [WRONG]],
  [identifierSchema('es'), { identifierType: 'passport', identifier: 'AB1' }, []],
  [identifierSchema('es'), { socialSecurityNumber: '281234567841' }, [WRONG]],
  [identifierSchema('fr'), { identifierType: '', identifier: '1' }, [MANDATORY, NO_TYPE]],
  [identifierSchema('pt'), { identifier: '1', socialSecurityNumber: '2' }, []],
])('%# says what is wrong with %j', (schema, values: FormValues, messages) => {
  // safeParse returns the error instead of throwing it, and leaves it undefined for accepted
  // values, hence the empty list below.
  const { error } = schema.safeParse(values)
  expect(error?.issues.map(({ message }) => message) ?? []).toEqual(messages)
})
