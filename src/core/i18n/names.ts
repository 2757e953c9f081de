/** The languages that a person can choose, under their own names. "eo" shows the English texts. */
export const names = {
  es: 'Español',
  ca: 'Català',
  nl: 'Nederlands',
  it: 'Italiano',
  sv: 'Svenska',
  de: 'Deutsch',
  fr: 'Français',
  'fr-ng': 'ONG Française',
  pt: 'Português',
  'pt-br': 'Português Brasileiro',
  'es-mx': 'Español Mexicano',
  'en-gb': 'English (UK)',
  en: 'English (US)',
  el: 'Greek',
  eo: '~ In Context Localization ~',
} as const
