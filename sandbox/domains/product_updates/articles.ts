type Texts = Record<'en', string> & Partial<Record<string, string>>

export interface Article {
  id: string
  slug: string
  module: 'time' | 'expenses' | 'people' | 'inventory'
  /** Days from today; articles to come have a date as well. */
  released: number
  /** The add-on that it presents, in the billing service's words. */
  chargebee_module_name: string | null
  author: { name: string; position: string | null } | null
  title: Texts
  summary: Texts
  /** A structured text as JSON, or what an editor left in its place. */
  body: string | null
  tint: string
}

const words = (value: string, ...marks: string[]) => ({ type: 'span', value, marks })
const paragraph = (...children: object[]) => ({ type: 'paragraph', children })
const heading = (value: string) => ({ type: 'heading', level: 2, children: [words(value)] })
const items = (...lines: string[]) => ({
  type: 'list',
  style: 'bulleted',
  children: lines.map(line => ({ type: 'listItem', children: [paragraph(words(line))] })),
})
const link = (url: string, value: string) => ({ type: 'link', url, children: [words(value)] })

const article = (...children: object[]) =>
  JSON.stringify({ value: { schema: 'dast', document: { type: 'root', children } }, blocks: [], links: [] })

const RECORDS = article(
  paragraph(words('A video shows it in a minute.')),
  { type: 'block', item: 'video-7' },
  paragraph(
    words('Read on about '),
    { type: 'itemLink', item: '12', children: [words('devices')] },
    words('.'),
  ),
  paragraph(words('Never press '), link('javascript:alert(1)', 'this'), words('.')),
)

export const ARTICLES: Article[] = [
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
    },
    summary: {
      en: 'Each device has a page of its own, from the day it is bought until it is given back.',
      de: 'Jedes Gerät hat eine eigene Seite, vom Kauf bis zur Rückgabe.',
      es: 'Cada dispositivo tiene su propia página, desde la compra hasta la devolución.',
    },
    body: article(
      paragraph(
        words('Who took the '),
        words('blue scanner', 'strong'),
        words('? Nobody has to ask any more.'),
      ),
      heading('What you can do'),
      items('Hand a device over with one scan', 'See what is due back this week', 'Write down what broke'),
      { type: 'blockquote', children: [paragraph(words('We found eleven tablets in the first hour.'))] },
      paragraph(
        words('More in '),
        link('https://help.quorvelle.example/devices', 'the help centre'),
        words('.'),
      ),
    ),
    tint: '#cfe0dc',
  },
  {
    id: 'update-shifts',
    slug: 'plan-a-month-at-once',
    module: 'time',
    released: 30,
    chargebee_module_name: 'roster_assistant',
    author: null,
    title: { en: 'Plan a whole month at once', de: 'Einen ganzen Monat auf einmal planen' },
    summary: { en: 'Rules do the first draft, and you do the rest.' },
    body: article(paragraph(words('Next month, from your phone too.'))),
    tint: '#f3e3cf',
  },
  {
    id: 'update-trips',
    slug: 'trips-from-two-places',
    module: 'expenses',
    released: -9,
    chargebee_module_name: 'expenses',
    author: { name: 'Ona Riba', position: null },
    title: { en: 'Trips are two places now', es: 'Un viaje son dos lugares' },
    summary: { en: 'The way between them is measured for you.' },
    body: RECORDS,
    tint: '#fbe3c0',
  },
  {
    id: 'update-photos',
    slug: 'faces-in-the-directory',
    module: 'people',
    released: -20,
    chargebee_module_name: null,
    author: null,
    title: { en: 'Faces in the directory' },
    summary: { en: 'A photo says who is who in the first week.' },
    body: '{"value": {"document": ',
    tint: '#d9d4f2',
  },
  ...Array.from({ length: 52 }, (_, week): Article => ({
    id: `update-week-${week + 1}`,
    slug: `small-things-${week + 1}`,
    module: week % 2 ? 'time' : 'expenses',
    released: -30 - week * 7,
    chargebee_module_name: null,
    author: null,
    title: { en: `Small things, part ${52 - week}` },
    summary: { en: 'What got a little better this week.' },
    body: null,
    tint: week % 2 ? '#e6eef7' : '#f7efe6',
  })),
]

export const MODULES: Record<Article['module'], { id: number; name: Texts }> = {
  time: { id: 9101, name: { en: 'Time', de: 'Zeiterfassung', es: 'Tiempo' } },
  expenses: { id: 9102, name: { en: 'Expenses', de: 'Ausgaben', es: 'Gastos' } },
  people: { id: 9103, name: { en: 'People', de: 'Personal', es: 'Personas' } },
  inventory: { id: 9104, name: { en: 'Inventory', de: 'Inventar', es: 'Inventario' } },
}

/** The content service writes its languages "pt_BR", and falls back to English. */
export const said = (texts: Texts, locale = 'en') => texts[locale] ?? texts.en
