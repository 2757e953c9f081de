/*
 * Gives the label of a pay period in the app's current language, from a table of its own.
 */
import { i18n } from '@/core/i18n'

/** The texts of the languages have no words for these two. An edition uses those of its language. */
const WORDS = {
  every_2_weeks: {
    ca: 'Cada 2 setmanes',
    de: 'Alle 2 Wochen',
    el: 'Κάθε 2 εβδομάδες',
    en: 'Every 2 weeks',
    es: 'Cada 2 semanas',
    fr: 'Toutes les 2 semaines',
    it: 'Ogni 2 settimane',
    nl: 'Elke 2 weken',
    pt: 'A cada 2 semanas',
    sv: 'Varannan vecka',
  },
  twice_a_month: {
    ca: 'Dos cops al mes',
    de: 'Zweimal im Monat',
    el: 'Δύο φορές τον μήνα',
    en: 'Twice a month',
    es: 'Dos veces al mes',
    fr: 'Deux fois par mois',
    it: 'Due volte al mese',
    nl: 'Twee keer per maand',
    pt: 'Duas vezes por mês',
    sv: 'Två gånger i månaden',
  },
} satisfies Record<string, Record<string, string>>

export function payPeriodText(period: keyof typeof WORDS) {
  // Widened so that any language code may be looked up, with English still certain to be there.
  const words: Record<string, string> & { en: string } = WORDS[period]
  // 'pt-BR' is cut to 'pt' and finds its words; 'ja' has none and gets the English ones.
  return words[i18n.language.toLowerCase().replace(/-.*/, '')] ?? words.en
}
