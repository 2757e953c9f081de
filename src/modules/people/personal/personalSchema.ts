import { z } from 'zod'

import { t } from '@/core/i18n'
import {
  adressSchema,
  bankSchema,
  emergencyContactSchema,
  identifierSchema,
  isBankFormat,
  payrollSchema,
  personalInfoSchema,
  personalSituationSchema,
  taxSchema,
} from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'

export const personalFields = z.object({
  ...personalInfoSchema,
  ...adressSchema,
  ...identifierSchema,
  ...taxSchema,
  ...emergencyContactSchema,
  ...bankSchema,
  ...payrollSchema,
  ...personalSituationSchema,
})

export type PersonalValues = z.infer<typeof personalFields>

/**
 * An account can be changed, not taken away: without number or format nothing would be saved, and the salary would go
 * on to the old one. Who has given none can leave it at that.
 */
export const personalSchema = (defaultValues: FormValues) => {
  const isBankLeftAlone = (values: PersonalValues) =>
    Object.keys(bankSchema).every(
      name => (values[name as keyof PersonalValues] ?? '') === (defaultValues[name] ?? ''),
    )
  const error = () => t('screens.tasks.types.data_collection.mandatory_field')
  return personalFields
    .refine(values => !!values.accountField || isBankLeftAlone(values), { path: ['accountField'], error })
    .refine(values => isBankFormat(values.bankInformationFormat) || isBankLeftAlone(values), {
      path: ['bankInformationFormat'],
      error,
    })
}
