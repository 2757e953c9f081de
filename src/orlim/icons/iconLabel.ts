import { t, type TranslationKey } from '@/core/i18n'

const meanings: Record<string, TranslationKey> = {
  add: 'screens.expenses_list.cta_title',
  'arrow-left': 'screens.documents.edit.back',
  'chevron-left': 'screens.documents.edit.back',
  close: 'common.close',
  copy: 'common.copy',
  cross: 'common.close',
  delete: 'common.delete',
  filter: 'screens.spaces.spacesFilters.button',
  inbox: 'common.inbox',
  'magnifying-glass': 'common.search',
  'more-options': 'common.more',
  plus: 'screens.expenses_list.cta_title',
  search: 'common.search',
  settings: 'common.settings',
  'three-dots': 'common.more',
}

/** What a screen reader says for a press that only shows an icon and was given no words of its own. */
export function iconLabel(name: string) {
  const meaning = Object.hasOwn(meanings, name) && meanings[name]
  if (meaning) return t(meaning)
  const words = name.replace(/[-_]/g, ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
