import { t } from '@/core/i18n'

import { hasIdentityRules, isIdentityNumber } from './identityNumbers'

interface IdValidationStrategy {
  isValid(): boolean
  /** Empty for a value that is accepted. */
  errors(): string
}

export const DefaultIdValidationStrategy: IdValidationStrategy = { isValid: () => true, errors: () => '' }

export const InvalidIdTypeIdValidationStrategy: IdValidationStrategy = {
  isValid: () => false,
  errors: () => t('screens.tasks.types.data_collection.choose_identifier_type'),
}

/** How to judge a number: by the rules of the country for its kind, where there are any. */
export function idValidationStrategies(
  country: string | undefined,
  identifierType: string | undefined,
  value: string | undefined,
): IdValidationStrategy {
  if (!hasIdentityRules(country) || !value) return DefaultIdValidationStrategy
  if (!identifierType) return InvalidIdTypeIdValidationStrategy
  const isValid = () => isIdentityNumber(country, identifierType, value)
  return { isValid, errors: () => (isValid() ? '' : t('screens.expenses.error.wrong_field_value_error')) }
}
