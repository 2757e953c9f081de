export type Texts = Record<'en', string> & Partial<Record<string, string>>

/** The content service writes its languages "pt_BR". What a region lacks it says as the language does, or in English. */
export const said = (texts: Texts, locale = 'en') =>
  texts[locale] ?? texts[locale.replace(/_.*/, '')] ?? texts.en
