/*
 * Holds the product news as data: a few articles written by hand, then a generated year of short
 * weekly ones, joined into one list. Texts are kept by language, and the longer bodies are put
 * together with the structured text helpers. Dates are numbers of days from today, so the list
 * never grows old. All of it is made once, when the module is loaded, and every reader gets the
 * same objects, so copy an article before changing it.
 */
import { MODULES } from './modules'
import type { Scene } from './pictures'
import { article, heading, link, list, paragraph, quote, words } from './structuredText'
import type { Texts } from './texts'

/**
 * Shape of one article. What may be absent is null and not left out, so each article has to say so
 * for its add-on, author, body and picture. Languages work the other way round: one that has no
 * text is simply not among the keys.
 */
export interface Article {
  /**
   * Different for each article in both lists. The weekly ones count up from the newest, so
   * update-week-1 is the latest of them.
   */
  id: string
  /**
   * A second name beside the id, made of readable words, and different for each article too.
   */
  slug: string
  /** The key of the part of the product that it is about. */
  module: string
  /** Days from today; articles to come have a date as well. */
  released: number
  /** The add-on that it presents, in the billing service's words. */
  chargebee_module_name: string | null
  /**
   * Null when nobody signs the article. A person without a position is a case of its own, so check
   * the two separately.
   */
  author: { name: string; position: string | null } | null
  /**
   * English is there in each article; the other languages vary. Regional texts such as es_MX or
   * pt_BR stand beside es and pt only where the wording differs, as with "celulares" in place of
   * "móviles".
   */
  title: Texts
  /**
   * Its languages needn't match those of the title: the article on devices has eight titles but
   * six summaries, so choose the language for each text by itself.
   */
  summary: Texts
  /** A structured text as JSON, or what an editor left in its place. */
  body: Texts | null
  /** With the colour of its ground. */
  picture: [Scene, string] | null
}

/** The words of one article, in the order in which they stand. */
type Lending = [who: string, scanner: string, nobody: string, title: string, steps: string[], said: string]

/**
 * Gives the translations one structure: opening question, heading, steps, quote, and a link to
 * further help. The first three texts are joined as they are, so their spaces belong to the words:
 * "Who took the " ends with one, and the French " ? Plus" begins with one. In the last paragraph
 * the space and the full stop are added here, so those texts must come without them. The address
 * of the link is the same for each language.
 */
const lending = ([who, scanner, nobody, title, steps, said]: Lending, more: [string, string]) =>
  article(
    paragraph(who, words(scanner, 'strong'), nobody),
    heading(2, title),
    list('bulleted', ...steps),
    quote(said),
    paragraph(`${more[0]} `, link('https://help.quorvelle.example/devices', more[1]), '.'),
  )

/**
 * One body in six languages. The tuple makes the compiler ask for all six parts in each, but the
 * number of steps is free, so a step added to one language has to be added to the others by hand.
 * There is no entry for es_MX or pt_BR, although the article that uses this body has titles in
 * both.
 */
const LENDING: Texts = {
  en: lending(
    [
      'Who took the ',
      'blue scanner',
      '? Nobody has to ask any more.',
      'What you can do',
      ['Hand a device over with one scan', 'See what is due back this week', 'Write down what broke'],
      'We found eleven tablets in the first hour.',
    ],
    ['More in', 'the help centre'],
  ),
  de: lending(
    [
      'Wer hat den ',
      'blauen Scanner',
      '? Das muss niemand mehr fragen.',
      'Was Sie tun können',
      [
        'Ein Gerät mit einem Scan übergeben',
        'Sehen, was diese Woche zurückkommt',
        'Festhalten, was kaputtging',
      ],
      'In der ersten Stunde haben wir elf Tablets wiedergefunden.',
    ],
    ['Mehr dazu im', 'Hilfebereich'],
  ),
  es: lending(
    [
      '¿Quién tiene el ',
      'escáner azul',
      '? Ya no hace falta preguntarlo.',
      'Qué puedes hacer',
      [
        'Entregar un dispositivo con un solo escaneo',
        'Ver qué se devuelve esta semana',
        'Anotar qué se ha roto',
      ],
      'En la primera hora encontramos once tabletas.',
    ],
    ['Más en', 'el centro de ayuda'],
  ),
  fr: lending(
    [
      'Qui a pris le ',
      'scanner bleu',
      ' ? Plus personne n’a besoin de le demander.',
      'Ce que vous pouvez faire',
      [
        'Remettre un appareil en un seul scan',
        'Voir ce qui doit revenir cette semaine',
        'Noter ce qui est cassé',
      ],
      'Nous avons retrouvé onze tablettes dès la première heure.',
    ],
    ['Pour en savoir plus :', 'le centre d’aide'],
  ),
  it: lending(
    [
      'Chi ha preso lo ',
      'scanner blu',
      '? Nessuno deve più chiederlo.',
      'Cosa puoi fare',
      [
        'Consegnare un dispositivo con una sola scansione',
        'Vedere cosa rientra questa settimana',
        'Annotare cosa si è rotto',
      ],
      'Nella prima ora abbiamo ritrovato undici tablet.',
    ],
    ['Per saperne di più:', 'il centro assistenza'],
  ),
  pt: lending(
    [
      'Quem tem o ',
      'leitor azul',
      '? Já ninguém precisa de perguntar.',
      'O que pode fazer',
      [
        'Entregar um dispositivo com uma só leitura',
        'Ver o que é devolvido esta semana',
        'Anotar o que se avariou',
      ],
      'Na primeira hora encontrámos onze tablets.',
    ],
    ['Saiba mais no', 'centro de ajuda'],
  ),
}

/** Everything that an editor can write. */
const HANDBOOK = article(
  paragraph(
    'A handbook that nobody finds is ',
    words('no', 'emphasis'),
    ' handbook. Yours now opens ',
    words('on every phone', 'strong'),
    ', and says ',
    words('when it last changed', 'highlight'),
    '.',
  ),
  heading(1, 'Write it once'),
  paragraph('Headings become the table of contents.\nA new line stays a new line.'),
  heading(2, 'In three steps'),
  list(
    'numbered',
    'Choose “New handbook” in the documents',
    [
      paragraph('Say who reads it:'),
      list('bulleted', 'everybody', 'one workplace, such as the bakery in the old town, or several of them'),
    ],
    'Publish it',
  ),
  heading(3, 'Names fill themselves in'),
  paragraph(
    'Where you write ',
    words('{{first_name}}', 'code'),
    ', each reader finds their own. It was ',
    words('twelve', 'strikethrough'),
    ' ',
    words('forty', 'underline'),
    ' fields at last count:',
  ),
  {
    type: 'code',
    language: 'text',
    code: 'Dear {{first_name}},\nyour first day is {{start_date}}, and {{manager_name}} waits for you at the door.',
  },
  quote('New colleagues ask us better questions now.', 'Dolores de la Fuente, head baker'),
  { type: 'thematicBreak' },
  paragraph(
    'Questions? Write to ',
    link('mailto:handbook@quorvelle.example', 'the people who built it'),
    ', or call ',
    link('tel:+34930000000', '+34 930 000 000'),
    '.',
  ),
)

/** Leads to other records, embeds one, and holds a link that no editor should have been able to write. */
const RECORDS = article(
  paragraph('A video shows it in a minute.'),
  { type: 'block', item: 'video-7' },
  paragraph('Read on about ', { type: 'itemLink', item: '12', children: [words('devices')] }, '.'),
  paragraph('Never press ', link('javascript:alert(1)', 'this'), '.'),
)

/**
 * Stands from the latest to the oldest: 30 days ahead, then 2, 5, 9, 14 and 20 days back. Nearly
 * each entry also carries a special case: a date to come, two add-ons in one string with a comma,
 * English only, an author without a position, a body that opens with a list, no picture, and a
 * body that breaks off in the middle of its JSON. Keep these cases when you change the texts.
 */
const NEWEST: Article[] = [
  {
    id: 'update-shifts',
    slug: 'plan-a-month-at-once',
    module: 'time',
    released: 30,
    chargebee_module_name: 'roster_assistant',
    author: null,
    title: {
      en: 'Plan a whole month at once',
      de: 'Einen ganzen Monat auf einmal planen',
      es: 'Planifica un mes entero de una vez',
      fr: 'Planifiez un mois entier en une fois',
      it: 'Pianifica un mese intero in una volta',
      pt: 'Planeie um mês inteiro de uma vez',
    },
    summary: {
      en: 'Rules do the first draft, and you do the rest.',
      de: 'Den ersten Entwurf machen Regeln, den Rest machen Sie.',
      es: 'Las reglas hacen el primer borrador, y tú el resto.',
      fr: 'Des règles font le premier jet, et vous faites le reste.',
      it: 'Le regole fanno la prima bozza, tu fai il resto.',
      pt: 'As regras fazem o primeiro rascunho; o resto é consigo.',
    },
    body: {
      en: article(paragraph('From next month, on your phone too.')),
      de: article(paragraph('Ab nächstem Monat, auch auf dem Telefon.')),
      es: article(paragraph('A partir del mes que viene, también en el móvil.')),
      fr: article(paragraph('Dès le mois prochain, sur votre téléphone aussi.')),
      it: article(paragraph('Dal mese prossimo, anche sul telefono.')),
      pt: article(paragraph('A partir do próximo mês, também no telemóvel.')),
    },
    picture: ['month', '#f3e3cf'],
  },
  {
    id: 'update-inventory',
    slug: 'lend-and-return-devices',
    module: 'inventory',
    released: -2,
    chargebee_module_name: 'device_lending,device_insurance',
    author: { name: 'Petra Lindqvist', position: 'Product manager for everything that has a battery' },
    title: {
      en: 'Lend phones, tablets and scanners, and know who has them',
      de: 'Telefone, Tablets und Scanner ausgeben und wissen, wer sie gerade hat',
      es: 'Presta móviles, tabletas y escáneres, y sabe quién los tiene',
      es_MX: 'Presta celulares, tabletas y escáneres, y sabe quién los tiene',
      fr: 'Prêtez téléphones, tablettes et scanners, et sachez qui les a',
      it: 'Presta telefoni, tablet e scanner, e sai chi li ha',
      pt: 'Empreste telemóveis, tablets e leitores, e saiba quem os tem',
      pt_BR: 'Empreste celulares, tablets e leitores, e saiba quem está com eles',
    },
    summary: {
      en: 'Each device has a page of its own, from the day it is bought until it is given back.',
      de: 'Jedes Gerät hat eine eigene Seite, vom Kauf bis zur Rückgabe.',
      es: 'Cada dispositivo tiene su propia página, desde la compra hasta la devolución.',
      fr: 'Chaque appareil a sa propre page, de l’achat au retour.',
      it: 'Ogni dispositivo ha una pagina tutta sua, dall’acquisto alla restituzione.',
      pt: 'Cada dispositivo tem a sua página, da compra à devolução.',
    },
    body: LENDING,
    picture: ['phone', '#cfe0dc'],
  },
  {
    id: 'update-handbook',
    slug: 'a-handbook-that-people-read',
    module: 'documents',
    released: -5,
    chargebee_module_name: 'documents',
    author: { name: 'Jean-Baptiste Ngũgĩ', position: 'Designer' },
    title: {
      en: 'A handbook that people read',
    },
    summary: {
      en: 'Write it once, and everybody has it in their pocket.',
    },
    body: { en: HANDBOOK },
    picture: ['phone', '#dbe7f6'],
  },
  {
    id: 'update-trips',
    slug: 'trips-from-two-places',
    module: 'expenses',
    released: -9,
    chargebee_module_name: 'expenses',
    author: { name: 'Ona Riba', position: null },
    title: {
      en: 'Trips are two places now',
    },
    summary: {
      en: 'The way between them is measured for you.',
    },
    body: { en: RECORDS },
    picture: ['chart', '#fbe3c0'],
  },
  {
    id: 'update-anonymous',
    slug: 'answers-without-names',
    module: 'surveys',
    released: -14,
    chargebee_module_name: 'surveys', // which only the larger company has
    author: null,
    title: { en: 'Answers without names', de: 'Antworten ohne Namen', es: 'Respuestas sin nombres' },
    summary: {
      en: 'Fewer than five answers stay hidden, so that nobody can guess.',
      de: 'Weniger als fünf Antworten bleiben verborgen, damit niemand raten kann.',
      es: 'Si hay menos de cinco respuestas, no se muestran: así nadie puede adivinar.',
    },
    // An article has to open with words: this one's body is left out.
    body: { en: article(list('bulleted', 'Choose a survey', 'Press “Without names”')) },
    picture: null,
  },
  {
    id: 'update-photos',
    slug: 'faces-in-the-directory',
    module: 'people',
    released: -20,
    chargebee_module_name: null,
    author: null,
    title: { en: 'Faces in the directory', de: 'Gesichter im Verzeichnis', es: 'Caras en el directorio' },
    summary: {
      en: 'A photo says who is who in the first week.',
      de: 'Ein Foto sagt in der ersten Woche, wer wer ist.',
      es: 'Una foto dice quién es quién en la primera semana.',
    },
    body: { en: '{"value": {"document": ' },
    picture: ['people', '#d9d4f2'],
  },
]

/**
 * With seven days between them, the articles go from 30 days back to 30 + 51 * 7 = 387 days back.
 * The first is older than the last one written by hand, which keeps the joined list in order.
 */
const WEEKS = 52

/** A year of short ones: one page doesn't hold them all. */
const WEEKLY = Array.from({ length: WEEKS }, (_, week): Article => {
  // Counts against the index, because the list begins with the newest: index 0 is part 52 and
  // index 51 is part 1. The ids follow the index instead, so a larger WEEKS gives each existing id
  // a new part number in its title while the id itself stays. The modules take turns, and the two
  // pictures alternate.
  const part = WEEKS - week
  return {
    id: `update-week-${week + 1}`,
    slug: `small-things-${week + 1}`,
    module: MODULES[week % MODULES.length]?.url_identifier ?? 'time',
    released: -30 - week * 7,
    chargebee_module_name: null,
    author: null,
    title: {
      en: `Small things, part ${part}`,
      de: `Kleinigkeiten, Teil ${part}`,
      es: `Pequeñas cosas, parte ${part}`,
      fr: `Petites choses, partie ${part}`,
      it: `Piccole cose, parte ${part}`,
      pt: `Pequenas coisas, parte ${part}`,
    },
    summary: {
      en: 'What got a little better this week.',
      de: 'Was diese Woche ein wenig besser geworden ist.',
      es: 'Lo que ha mejorado un poco esta semana.',
      fr: 'Ce qui s’est un peu amélioré cette semaine.',
      it: 'Cosa è migliorato un po’ questa settimana.',
      pt: 'O que melhorou um pouco esta semana.',
    },
    body: null,
    picture: week % 2 ? ['chart', '#e6eef7'] : ['people', '#f7efe6'],
  }
})

/**
 * In falling order of date only because both lists are and the first ends at 20 days back, before
 * the second begins at 30. Nothing sorts here, so a new article has to go to its place by hand.
 */
export const ARTICLES = [...NEWEST, ...WEEKLY]
