export { names } from './names'
export { hasText, i18n, initializeI18n, pluralForm, setupI18n, t } from './runtime'
export type { Translate, TranslationKey } from './types'
export { useTranslation } from './useTranslation'
