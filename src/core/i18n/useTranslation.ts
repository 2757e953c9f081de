import { useSyncExternalStore } from 'react'
import { getTranslate, i18n, subscribeToLanguage } from './runtime'

/** The texts for a screen, which is rendered again when the language changes. */
export function useTranslation() {
  const t = useSyncExternalStore(subscribeToLanguage, getTranslate, getTranslate)
  return { t, i18n }
}
