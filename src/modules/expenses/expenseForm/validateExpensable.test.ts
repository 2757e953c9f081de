/*
 * Checks the expense form's validators and its tax helpers by the field names they report, not by
 * the wording of the messages. The table runs validateExpensable as a whole against the shared
 * `fields`. Those list neither projects nor taxes, so both rules stay silent there and are tested
 * further down with lists of their own. The last tests follow a tax from the platform's form to
 * the edited one and back, and then merge what a receipt says into what somebody has typed.
 */
import { initializeI18n } from '@/core/i18n'
import { Expensable, type ExpensableAttributes } from '@/data/stores/expenses'

import type { CustomizationField } from '../records/form/customization'
import { buildTaxes, mergeTaxes, normalizeTaxes } from '../records/form/taxes'
import { openField } from '../records/testing/formFacts'
import { invalidTaxFields, validateExpensable, validateProjects } from './validateExpensable'

beforeAll(() => initializeI18n())

/**
 * Options travel as JSON text, as the form reads them. `change` is spread last, so it can switch a
 * field off or put text in place of the options that is no JSON.
 */
const mandatory = (identifier: string, options: object[] = [], change: Partial<CustomizationField> = {}) =>
  openField(identifier, {
    resourceType: 'EXPENSE',
    mandatory: true,
    options: JSON.stringify(options),
    ...change,
  })

/**
 * The parent is the kind of payment: 'reimbursable' finds one method here, 'by_company' finds none
 * and so isn't asked for any.
 */
const methods = [{ id: 'cash', parent_id: 'reimbursable' }]
/**
 * Travel keeps one offered subcategory beside a hidden one, while meals has only a hidden one.
 * That makes a choice necessary for the first and impossible for the second.
 */
const subcategories = [
  { id: 'taxi', parent_id: 'travel' },
  { id: 'limousine', parent_id: 'travel', hidden: true },
  { id: 'toast', parent_id: 'meals', hidden: true },
]
/**
 * Several entries are exceptions on purpose: `reference` is mandatory but disabled, and
 * `reimbursable_amount` isn't mandatory and must be reported all the same, because its rule never
 * asks whether it is.
 */
const fields = [
  mandatory('description'),
  mandatory('reference', [], { enabled: false }),
  mandatory('payment_method', methods),
  mandatory('exchange_rate'),
  mandatory('reimbursable_currency'),
  mandatory('reimbursable_amount', [], { mandatory: false }),
  mandatory('subcategory', subcategories),
  mandatory('budget_id'),
  mandatory('document_type', [], { options: 'no list' }),
]

// The expected names stand in alphabetical order, since the result is sorted before it is
// compared. An attribute that is left out is undefined and is skipped by the general check,
// whereas null counts as empty: `{}` gives nothing, `budget_id: null` gives an error.
test.each<[string, Partial<ExpensableAttributes>, string[]]>([
  ['blanks are nothing', { description: '   ' }, ['description']],
  ['what the expense doesn’t have isn’t asked for', {}, []],
  ['what isn’t shown can’t be missing', { description: 'x', reference: null, exchange_rate: null }, []],
  ['nor what offers no choice', { payment: 'by_company', payment_method: null, document_type: null }, []],
  [
    'what is paid back has a method, a currency and an amount',
    { payment: 'reimbursable', payment_method: null, reimbursable_currency: null, reimbursable_amount: 0 },
    ['payment_method', 'reimbursable_amount', 'reimbursable_currency'],
  ],
  [
    'of a card payment, only the bank can say how much that is',
    { payment: 'reimbursable', reimbursable_amount: null, creation_type: 'automatic' },
    [],
  ],
  ['a category asks for one of its subcategories', { category: 'travel' }, ['subcategory']],
  [
    'not for one that is no longer offered',
    { category: 'travel', subcategory: 'limousine' },
    ['subcategory'],
  ],
  ['and for none where all of them are hidden', { category: 'meals' }, []],
  ['a budget is chosen where there are some', { budget_id: null }, ['budget_id']],
  ['taxes that the form doesn’t show are never wrong', { taxes: [{ amount: 100 }] }, []],
])('%s', (_rule, attributes, missing) => {
  const expensable = new Expensable({ resource_type: 'Expense', ...attributes })
  const facts = { customizationFields: fields }
  const copy = { expensable, facts, filesToShow: [] } as unknown as Parameters<typeof validateExpensable>[0]
  // Only the number of budget options matters, so one arbitrary entry is enough to make a budget
  // necessary. Without any projects, validateProjects returns early.
  const choices = { projectWorkers: [], expensableProjects: [], budgetOptions: [{ value: 1 }] }
  expect(Object.keys(validateExpensable(copy, choices)).sort()).toEqual(missing)
})

test('a project asks for a subproject only if it has some, also when the former one had', () => {
  // One id serves the project and its worker, so `project_worker_id: 1` below finds the project
  // made with 1.
  const project = (id: number, subprojects: { id: number; name: string }[]) => ({
    id,
    imputableProject: { id, name: 'Bread', status: 'active', subprojects },
  })
  const workers = [project(1, [{ id: 5, name: 'Recipe' }]), project(2, [])]
  // Project 3 is no longer assigned and lists no subprojects itself; only the subproject recorded
  // beside it shows that it had one.
  const former = {
    id: 9,
    projectWorker: { assigned: false, ...project(3, []) },
    subproject: { id: 6, name: 'Oven' },
  }
  // The last case passes an empty list for `offered`, which leaves the former project as the only
  // one that can be offered.
  const validate = (projects: ExpensableAttributes['projects'], offered = workers) =>
    Object.keys(validateProjects(offered, new Expensable({ projects }), [mandatory('projects')], [former]))
  expect([
    validate(null),
    validate([{ project_worker_id: 1, subproject_id: null }]),
    validate([{ project_worker_id: 1, subproject_id: 5 }]),
    validate([{ project_worker_id: 2, subproject_id: null }]),
    validate([{ project_worker_id: 3, subproject_id: null }], []),
  ]).toEqual([['projects'], ['subprojects'], [], [], ['subprojects']])
})

test('a tax lies between nothing and what it is taken of', () => {
  // As soon as one field is wrong, the result has all three names, with undefined for those that
  // are right. Counting the keys would therefore report too much.
  const wrong = (tax: object) =>
    Object.entries(invalidTaxFields({ tax, expensable: new Expensable({ amount: 1000 }) }))
      .filter(([, error]) => error)
      .map(([name]) => name)
  expect(wrong({ base_amount: 1000, percentage: 100, amount: 1000 })).toEqual([])
  // Each value is one above its bound: 1001 against the expense's 1000, 101 against 100, and 1002
  // against the tax's own base of 1001, not against the expense.
  expect(wrong({ base_amount: 1001, percentage: 101, amount: 1002 })).toEqual([
    'base_amount',
    'percentage',
    'amount',
  ])
  // Without a base there is no upper bound for the amount, so even 5000 passes and only the two
  // empty fields are reported.
  expect(wrong({ amount: 5000 })).toEqual(['base_amount', 'percentage'])
})

test('taxes go to the platform as fractions, without what only the form knows', () => {
  // The field type decides what is sent: a list of taxes here, and a bare total for the single
  // field below, taken from the second argument.
  const listed = [mandatory('taxes', [], { fieldType: 'tax_type' })]
  const single = [mandatory('taxes', [], { fieldType: 'cents' })]
  // The form works in percent, so 0.0725 becomes 7.25 and has to come back as 0.0725. The
  // platform's id 7 is replaced by one of the form's own.
  const [tax] = buildTaxes([{ id: 7, type: 'vat', base_amount: 10_000, percentage: 0.0725, amount: 725 }])
  expect(tax).toMatchObject({ base_amount: 10_000, percentage: 7.25, amount: 725 })
  expect(tax?.id).not.toBe(7)
  expect(normalizeTaxes([...(tax ? [tax] : []), { id: 'untouched' }], null, listed)).toEqual([
    { base_amount: 10_000, percentage: 0.0725, amount: 725 },
  ])
  expect(normalizeTaxes(tax ? [tax] : [], 1500, single)).toEqual([{ amount: 1500 }])
  expect(normalizeTaxes(tax ? [tax] : [], 1500, [])).toEqual([])
})

/**
 * 21 percent of 3500 is 735, not 734, so the tests can tell a kept amount from one that was
 * calculated anew.
 */
const read = { id: 'read', base_amount: 3500, percentage: 21, amount: 734 } // as a shop has rounded it

// While nothing differs from the receipt, its 734 stays. Another rate gives 3500 × 10 % = 350 and
// another base 1000 × 21 % = 210, but a typed amount of 400 is left alone.
test.each([
  ['nothing', {}, { ...read, id: 'a' }],
  ['the same', { percentage: 21 }, { ...read, id: 'a' }],
  ['another rate', { percentage: 10 }, { id: 'a', base_amount: 3500, percentage: 10, amount: 350 }],
  ['another base', { base_amount: 1000 }, { id: 'a', base_amount: 1000, percentage: 21, amount: 210 }],
  [
    'the amount',
    { percentage: 10, amount: 400 },
    { id: 'a', base_amount: 3500, percentage: 10, amount: 400 },
  ],
])('beside a tax of which somebody has typed %s, a receipt fills the rest', (_, typed, merged) => {
  const next = { id: 'b', amount: 50 }
  expect(mergeTaxes([{ id: 'a', base_amount: null, amount: 0, ...typed }], [read, next])).toEqual([
    merged,
    next,
  ])
})

test('a receipt’s second tax that somebody has typed first is there once', () => {
  // The typed 10 percent picks the receipt's second tax, and the empty one takes what remains. The
  // result keeps the typed order and the typed ids.
  const [first, second] = [read, { id: 'b', base_amount: 2000, percentage: 10, amount: 200 }]
  const typed = [{ id: 'mine', percentage: 10 }, { id: 'empty' }]
  expect(mergeTaxes(typed, [first, second])).toEqual([
    { ...second, id: 'mine' },
    { ...first, id: 'empty' },
  ])
})

test('a receipt that names no rate still says how much tax it is', () => {
  // The amount of 0 counts as not typed and gives way to 50, while the typed base stays and the
  // rate remains null.
  const typed = { id: 'a', base_amount: 1000, percentage: null, amount: 0 }
  expect(mergeTaxes([typed], [{ id: 'b', amount: 50 }])).toEqual([{ ...typed, amount: 50 }])
})
