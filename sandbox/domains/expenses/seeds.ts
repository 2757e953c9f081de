import type { Values } from '../../core/fields'
import type { Expensable, ExpenseGroup, Status } from './records'

export interface Spending extends Partial<
  Pick<Expensable, 'resource_type' | 'creation_type' | 'approval_flow_reason'>
> {
  status: Status | null
  merchant?: string | null
  /** In cents. */
  amount: number | null
  /** That of the company unless given. */
  currency?: string | null
  payment?: 'not_reimbursable'
  /** Meals unless given. */
  category?: string
  /** Where it led, how far that was, and what is paid for it. */
  trip?: Values
  /** Charged to a project that its owner has left since. */
  withFormerProject?: true
  /** The day of the month, or today where that is still to come. */
  day: number
  monthsAgo?: number
}

export interface Group extends Pick<ExpenseGroup, 'name'>, Partial<Pick<ExpenseGroup, 'description'>> {
  /** Whose group it is. */
  owner: string
  status: Status
  monthsAgo?: number
  papers?: readonly string[]
  spent: readonly Omit<Spending, 'status' | 'monthsAgo'>[]
}

const TO_THE_MILL: Values = {
  from: 'Bäckerinnungsfachschule Hannover-Langenhagen, Walsroder Straße 120, 30853 Langenhagen, Niedersachsen, Deutschland',
  origin_latitude: 52.4407,
  origin_longitude: 9.7361,
  to: 'Sollinger Mühlenbetriebe, Am Alten Mühlgraben 14–16, 37170 Uslar-Volpriehausen, Niedersachsen, Deutschland',
  destination_latitude: 51.7767,
  destination_longitude: 9.6332,
  round_trip: false,
  units: 'km',
  mileage: 8900,
  calculated_mileage: 8900,
  rate: '0.260', // the platform writes as many decimals as it keeps
}

const byCard = { creation_type: 'automatic', payment: 'not_reimbursable' } as const

/** What the person "spender" has spent, one by one: every status, with gaps, long names and several currencies. */
export const SPENDINGS: readonly Spending[] = [
  { status: 'draft', merchant: 'Café Comercial', amount: 1240, day: 20, withFormerProject: true },
  { status: 'draft', merchant: null, amount: 1890, day: 19 },
  { status: null, merchant: null, amount: null, currency: null, day: 18, ...byCard },
  { status: 'draft', resource_type: 'Mileage', amount: 2314, day: 16, trip: TO_THE_MILL },
  {
    status: 'draft',
    merchant: 'Gasthof und Konditorei „Zum Goldenen Hirschen“, Inhaber Maximilian Wolkenstein-Trostburg',
    amount: 1_234_567,
    currency: 'CHF',
    day: 12,
  },
  { status: 'pending', merchant: 'Ferrocarriles del Norte', amount: 8630, day: 15 },
  { status: 'pending', merchant: 'Harbor Diner', amount: 4550, currency: 'USD', day: 15 },
  { status: 'approved', merchant: 'Papelería Sol', amount: 2395, day: 14 },
  { status: 'in_payroll', merchant: 'さくら寿司', amount: 480_000, currency: 'JPY', day: 10 },
  { status: 'paid', merchant: 'Taxi Madrid', amount: 1850, day: 9 },
  {
    status: 'rejected',
    merchant: 'Regalos Pepe',
    amount: 12_000,
    day: 8,
    category: 'gifts',
    approval_flow_reason: 'Gifts are not for the company to pay',
  },
  { status: 'sent_to_pay', merchant: 'Hotel Miramar', amount: 31_000, day: 2 },

  { status: 'approved', merchant: 'Hotel Miramar', amount: 28_400, day: 23, monthsAgo: 1 },
  { status: 'paid', merchant: 'Autobuses Duero', amount: 3210, day: 22, monthsAgo: 1 },
  // Two months ago nothing was spent; and of what was, three months ago, nothing is left to see.
  { status: 'archived', merchant: 'Ferrocarriles del Norte', amount: 8630, day: 5, monthsAgo: 3 },
]

const meal = { merchant: 'Casa Lucrecia', amount: 2460, day: 6 }
const train = { merchant: 'Ferrocarriles del Norte', amount: 7920, day: 5 }

/** Groups in every status. What may be done with one depends on who asks, and on what is in it. */
export const GROUPS: readonly Group[] = [
  {
    owner: 'spender',
    name: 'Flour suppliers in Zamora',
    description: 'Two days, three mills',
    status: 'draft',
    papers: ['Programme.pdf', 'Mill.png'],
    spent: [meal, train, { merchant: 'Hotel Doña Urraca', amount: 9800, day: 5, ...byCard }],
  },
  {
    owner: 'spender',
    name: 'Trade fair',
    status: 'draft',
    spent: [train, { merchant: null, amount: null, currency: null, day: 7 }], // can't be sent like this
  },
  { owner: 'spender', name: 'Christmas dinner', status: 'draft', spent: [] },
  {
    owner: 'spender',
    name: 'Weiterbildung Sauerteigführung und Langzeitgärung in der Bäckerinnungsfachschule Hannover',
    status: 'pending',
    papers: ['Rechnung der Bäckerinnungsfachschule über Seminarunterlagen und Verpflegungspauschalen.pdf'],
    spent: [meal, train],
  },
  {
    owner: 'spender',
    name: 'Baking contest in Boston',
    status: 'approved',
    spent: [
      { merchant: 'Harbor Diner', amount: 6100, currency: 'USD', day: 4 },
      { merchant: 'Bay Hotel', amount: 48_000, currency: 'USD', day: 4, ...byCard },
    ],
  },
  { owner: 'spender', name: 'New aprons', status: 'in_payroll', spent: [meal] },
  { owner: 'spender', name: 'Visit from Porto', status: 'paid', spent: [meal] },
  { owner: 'spender', name: 'Birthday presents', status: 'rejected', spent: [meal] },
  {
    owner: 'spender',
    name: 'Weekend in Cádiz',
    status: 'rejected',
    spent: [{ merchant: 'Hotel Playa', amount: 22_000, day: 3, ...byCard }], // has to stay for the books
  },
  { owner: 'spender', name: 'Oven repair course', status: 'paid', monthsAgo: 1, spent: [train] },
  {
    owner: 'manager',
    name: 'Bank meetings',
    status: 'pending',
    papers: ['Agenda.pdf'],
    spent: [meal, train],
  },
]

/** What everybody else has, so that no list is empty. */
export const EVERYDAY: readonly (Omit<Spending, 'day'> & { daysAgo: number })[] = [
  { status: 'draft', merchant: 'Café Comercial', amount: 1240, daysAgo: 0 },
  { status: 'pending', merchant: 'Ferrocarriles del Norte', amount: 8630, daysAgo: 2 },
  { status: 'approved', merchant: 'Papelería Sol', amount: 2395, daysAgo: 3 },
  {
    status: 'rejected',
    merchant: 'Regalos Pepe',
    amount: 12_000,
    daysAgo: 4,
    category: 'gifts',
    approval_flow_reason: 'Gifts are not for the company to pay',
  },
  { status: 'paid', merchant: 'Taxi Madrid', amount: 1850, daysAgo: 5 },
]
