/*
 * Follows one WorkingCopy through edits, receipts, signatures and saves, and checks the requests
 * it sends, what the form then holds, and what reaches the shared collection. A test gives canned
 * answers by method and path and swaps them between steps to make the platform refuse, fall silent
 * or recover. What others have changed comes in through the load that precedes a save: from the
 * listed expenses if the test has a list, otherwise from `mockChanges`. Much of it turns on
 * telling three things apart: what somebody typed, what the platform already knew, and what a
 * receipt has newly said.
 */
import { beginSession, endSession, LateArrival } from '@/data/http'
import { fakePlatform as startPlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'

import { buildExpensable } from '../form/buildExpensable'
import { factsWith, openField } from '../testing/formFacts'
import { WorkingCopy } from './WorkingCopy'

/** What others have changed since the expense was opened, where the test's platform lists none. */
let mockChanges: Partial<ExpensableAttributes> = {}
// Reset before each test, since the loader would otherwise hand the changes of one test to the
// next.
beforeEach(() => (mockChanges = {}))
/**
 * Runs before each load has its result, so a test can make something happen in the middle of a
 * save. Jest lets the lifted factory below use outer variables only if their names begin with
 * `mock`.
 */
const mockLoading = jest.fn()
jest.mock('./loadForm', () => {
  const { askForExpense } = jest.requireActual('../storedExpenses')
  return {
    async loadStored(id: number) {
      await mockLoading()
      // Decided anew on each load. Without a list the result holds just the id and the changes, so
      // attributes that a test leaves out are absent, not null.
      const isListed = 'GET /expenses/expensables' in mockAnswers
      return { attributes: isListed ? await askForExpense(id) : { id, ...mockChanges } }
    },
  }
})

let mockAnswers: object = {}
/**
 * Keeps the answers where the loader can look for a list among them, then starts the platform as
 * usual.
 */
function fakePlatform(answers: Record<string, unknown>) {
  mockAnswers = answers
  return startPlatform(answers)
}

const facts = factsWith(openField('taxes', { fieldType: 'tax_type' }), openField('description'))

/**
 * The figures agree with each other: 1000 at 0.21 gives 210 of tax and 1210 in all. The platform's
 * percentages are fractions, while the form holds the same rate as 21.
 */
const stored = {
  id: 7,
  resource_type: 'Expense',
  status: 'draft',
  creation_type: 'manual',
  amount: 1210,
  description: 'Lunch',
  taxes: [{ base_amount: 1000, percentage: 0.21, amount: 210 }],
  files: [{ id: 3, content_type: 'image/png', url: 'https://files.test/3', filename: 'Old.png' }],
} satisfies Partial<ExpensableAttributes>

const receipt = new LocalAttachment({ uri: 'file:///new.png', name: 'New.png', type: 'image/png' })
const update = 'PUT /expenses/expensables/7'
const create = 'POST /expenses/expensables'
const list = 'GET /expenses/expensables'
/**
 * Throws instead of answering, as a broken line does. The request is still noted in `requests`, so
 * tests can count attempts that were never answered.
 */
const lose = () => {
  throw new Error('Network Error')
}

// The platform's errors by field are themselves the rejection. Until a save succeeds the shared
// collection keeps 'Lunch' and the receipt stays among the added files, so the second request can
// carry it again.
test('a refused save takes nothing away; the next one sends the same, with its taxes as fractions', async () => {
  const { answers, requests } = fakePlatform({ [update]: refuse(422, { errors: { amount: ['is wrong'] } }) })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection([stored])
  copy.edit({ description: 'Dinner' })
  copy.files.add([receipt])
  const before = copy.expensable.toJS()

  await expect(copy.sender.saveDraft(shared)).rejects.toEqual({ amount: ['is wrong'] })
  expect(copy.expensable.toJS()).toEqual(before)
  expect(copy.filesToShow.map(({ name }) => name)).toEqual(['Old.png', 'New.png'])
  expect(shared.at(0)?.get('description')).toBe('Lunch')

  answers[update] = { ...stored, description: 'Dinner' }
  expect(await copy.sender.saveDraft(shared)).toBe(true)
  expect(requests.map(({ body }) => body)).toMatchObject([
    { description: 'Dinner', taxes: [{ percentage: 0.21 }], files: [{ name: 'New.png' }] },
    { description: 'Dinner', taxes: [{ percentage: 0.21 }], files: [{ name: 'New.png' }] },
  ])
  expect(copy.files.added).toEqual([])
  // An edit after the save must not show in the shared collection, which holds what was saved and
  // not what is being typed.
  copy.edit({ description: 'Breakfast' })
  expect(shared.at(0)?.get('description')).toBe('Dinner')
})

// Writing the same word again is no change, so the form starts with nothing to lose. Each of the
// four ways must set `isWritten`, and one successful save must clear it; the answer has no files
// and carries the signature, which suits all four.
test.each<[string, (copy: WorkingCopy) => unknown]>([
  ['a word', copy => copy.edit({ description: 'Dinner' })],
  ['a new receipt', copy => copy.files.add([receipt])],
  ['a receipt less', copy => copy.files.remove(3)],
  ['a signature', copy => copy.sender.sign([receipt], 'aeat')],
])('the form has something to lose from %s on until that is saved', async (_, write) => {
  const answer = { ...stored, files: [], signed_document: { id: 5 } }
  fakePlatform({ [update]: answer, 'POST /expenses/signed_documents': { id: 5 } })
  const copy = new WorkingCopy(stored, facts)
  copy.edit({ description: 'Lunch' }) // which it said before
  expect(copy.isWritten).toBe(false)
  await write(copy)
  expect(copy.isWritten).toBe(true)
  await copy.sender.saveDraft(new ExpensableCollection())
  expect(copy.isWritten).toBe(false)
})

test('an expense that was made although its answer was lost is saved', async () => {
  const { answers, requests } = fakePlatform({
    [create]: ({ body }: { body?: object }) => {
      // The listed expense is the sent body itself, so it bears whatever the copy put there to
      // recognize it by. The save then finds it in the list and needs no second create.
      answers[list] = [{ ...body, id: 7, status: 'draft' }]
      lose()
    },
  })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  copy.edit({ amount: 500 })
  await copy.sender.saveDraft(shared)
  expect(requests.map(({ call }) => call)).toEqual([create, list, list])
  expect(shared.toJS()).toMatchObject([{ id: 7, amount: 500 }])
})

// With the list lost as well, the form can't learn whether the expense was made, so the save fails
// and the question stays open until the next one.
test('an expense whose answer was lost is found when the line is back, and takes later edits', async () => {
  const { answers, requests } = fakePlatform({ [create]: lose, [list]: lose })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  copy.edit({ amount: 500 })
  copy.files.add([receipt])
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()

  const files = [{ id: 4, filename: '4-new.png' }] // as the platform calls it
  const made = { id: 9, resource_type: 'Expense', status: 'draft', amount: 500, files }
  // Two expenses look alike down to the amount and the file; only the access token tells that 9 is
  // the one this copy has made. Going by the contents could change somebody's other expense.
  answers[list] = [
    { ...made, id: 8 },
    { ...made, access_token: copy.accessToken },
  ]
  answers['PUT /expenses/expensables/9'] = { ...made, amount: 600 }
  copy.edit({ amount: 600 })
  await copy.sender.saveDraft(shared)
  expect(requests.filter(({ call }) => call !== list).map(({ call }) => call)).toEqual([
    create,
    'PUT /expenses/expensables/9',
  ])
  // The receipt isn't uploaded again, although the platform lists it as '4-new.png' instead of
  // 'New.png'.
  expect(requests.at(-1)?.body).toMatchObject({ amount: 600, files: [] })
  expect(shared.toJS()).toMatchObject([{ id: 9, amount: 600 }])
})

// An empty list doesn't prove that the create was lost, since it may still be on its way. The save
// therefore fails, and the next one looks again before it would create anything.
test('an expense that arrives only after somebody has looked for it is not made again', async () => {
  const { answers, requests } = fakePlatform({ [create]: lose, [list]: [] })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  copy.edit({ amount: 500 })
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  answers[list] = [{ ...requests[0]?.body, id: 7, status: 'draft' }]
  await copy.sender.saveDraft(shared)
  expect(requests.filter(({ call }) => call === create)).toHaveLength(1)
})

// The list at first shows only Old.png, so the upload seems lost. When New.png turns up as file 4,
// the next save sends no files and the form shows the receipt once, not twice.
test('nor is a receipt that arrives only then added to a stored expense again', async () => {
  const { answers, requests } = fakePlatform({ [update]: lose, [list]: [stored] })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection()
  copy.files.add([receipt])
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  mockChanges = { ...stored, files: [...stored.files, { ...stored.files[0], id: 4, filename: 'New.png' }] }
  answers[list] = [mockChanges]
  answers[update] = mockChanges
  await copy.sender.saveDraft(shared)
  expect(requests.at(-1)).toMatchObject({ call: update, body: { files: [] } })
  expect(copy.filesToShow.map(({ name }) => name)).toEqual(['Old.png', 'New.png'])
})

// After each lost answer the list decides: as long as it says draft, the next press asks again.
// Once it says pending, the third press counts as success without a request, which leaves two in
// all.
test('an approval that was asked for in vain is asked for again, one that has arrived is not', async () => {
  const { answers, requests } = fakePlatform({
    'POST /expenses/expensables/ready_to_review': lose,
    [list]: [stored],
  })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection()
  await expect(copy.sender.sendForApproval(shared)).rejects.toThrow()
  await expect(copy.sender.sendForApproval(shared)).rejects.toThrow()
  answers[list] = [{ ...stored, status: 'pending' }]
  expect(await copy.sender.sendForApproval(shared)).toBe(true)
  expect(requests.filter(({ call }) => call !== list)).toHaveLength(2)
  expect(shared.at(0)?.isPending).toBe(true)
})

test('what was handed in unheard gets the amount that was corrected since; where that is refused, people are told', async () => {
  const hand = 'POST /expenses/expensables/ready_to_review'
  const change = 'PUT /expenses/expensables/9'
  // Hands in 1250 while both the request and the list are lost, then lists the expense as pending
  // with 1250 and types another amount. `changes` is a function because the requests it filters
  // come later.
  const handInUnheard = async (amount: number) => {
    const { answers, requests } = fakePlatform({ [hand]: lose, [list]: lose })
    const copy = new WorkingCopy(buildExpensable().toJS(), facts)
    const shared = new ExpensableCollection()
    copy.edit({ amount: 1250 })
    await expect(copy.sender.sendForApproval(shared)).rejects.toThrow()
    const pending = { ...stored, id: 9, status: 'pending', amount: 1250, access_token: copy.accessToken }
    answers[list] = [pending]
    copy.edit({ amount })
    return { answers, copy, pending, shared, changes: () => requests.filter(({ call }) => call === change) }
  }

  // The same amount is typed again, so there is nothing to correct and no PUT goes out.
  const same = await handInUnheard(1250)
  await same.copy.sender.sendForApproval(same.shared)
  expect(same.changes()).toEqual([])

  // A refusal is final: the error says that the expense has arrived without the correction, and
  // the shared collection shows the 1250 that is really stored.
  const refused = await handInUnheard(9900)
  refused.answers[change] = refuse(403)
  await expect(refused.copy.sender.sendForApproval(refused.shared)).rejects.toBeInstanceOf(LateArrival)
  expect(refused.shared.toJS()).toMatchObject([{ id: 9, amount: 1250, status: 'pending' }])

  const { answers, copy, pending, shared, changes } = await handInUnheard(9900)
  // Silence isn't a refusal, so the network error comes through as it is and the correction stays
  // due. The next press sends 9900 once more.
  answers[change] = lose
  await expect(copy.sender.sendForApproval(shared)).rejects.toThrow('Network Error')
  answers[change] = { ...pending, amount: 9900 }
  await copy.sender.sendForApproval(shared)
  expect(changes()).toMatchObject([{ body: { amount: 9900 } }, { body: { amount: 9900 } }])
  expect(shared.toJS()).toMatchObject([{ amount: 9900 }])
})

test('what is typed while a save is on its way stays unsaved; a second press sends nothing', async () => {
  let answer = (_body: unknown) => {}
  const isAsked = new Promise<void>(tell => {
    const wait = () => new Promise(resolve => (answer = resolve))
    // The handler first reports that the request has arrived, then returns a promise that the test
    // resolves by calling `answer`. That is set in the same turn, so it is ready as soon as
    // `isAsked` has been awaited.
    fakePlatform({ [update]: () => (tell(), wait()) })
  })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection([stored])
  copy.edit({ amount: 900, description: 'Dinner' })
  const saving = copy.sender.saveDraft(shared)
  // One save is still running, so this one resolves to false and doesn't send a request of its
  // own.
  expect(await copy.sender.saveDraft(shared)).toBe(false)
  await isAsked
  // Typed after the body went out. The answer brings amount and reference into the form but must
  // not overwrite this description, which stays an unsaved change; the shared collection gets
  // 'Dinner', as that is what was stored.
  copy.edit({ description: 'Dinner for two' })
  answer({ ...stored, amount: 900, description: 'Dinner', reference: 'R-1' })
  await saving
  expect(copy.expensable.toJS()).toMatchObject({
    amount: 900,
    description: 'Dinner for two',
    reference: 'R-1',
  })
  expect(copy.expensable.hasChanges('description')).toBe(true)
  expect(shared.toJS()).toMatchObject([{ amount: 900, description: 'Dinner' }])
})

// Each body is the latest stored state with the form's own edits laid over it. 'Dinner' beats
// 'Supper' because it was typed here, while the 8000 and the taxes of others replace what the form
// was opened with.
test('a save changes what somebody has written, and nothing that others have changed meanwhile', async () => {
  const trip = { id: 8, resource_type: 'Mileage', status: 'draft', mileage: 1000, rate: '0.2', amount: 200 }
  const { requests } = fakePlatform({ [update]: stored, 'PUT /expenses/expensables/8': trip })
  const shared = new ExpensableCollection()
  const copy = new WorkingCopy(stored, facts)
  copy.edit({ description: 'Dinner' })
  mockChanges = { amount: 8000, description: 'Supper', taxes: [{ base_amount: 7000 }], reference: null }
  await copy.sender.saveDraft(shared)

  // Others have removed the taxes. Their null goes out as an empty list instead of the rows the
  // form still had.
  mockChanges = { amount: 8000, taxes: null }
  await copy.sender.saveDraft(shared)

  // The amount of a trip is worked out from both sides: 5000 typed here at the others' rate of 0.3
  // gives 1500. Their 300 belongs to the old distance of 1000 and must not be sent.
  const travelled = new WorkingCopy({ ...trip, units: 'km' }, facts)
  travelled.edit({ mileage: 5000 })
  mockChanges = { rate: '0.3', amount: 300 }
  await travelled.sender.saveDraft(shared)
  // A new currency leaves distance and amount alone, so the 7000 and 2100 of the others go out
  // together.
  travelled.edit({ currency: 'GBP' })
  mockChanges = { mileage: 7000, amount: 2100 }
  await travelled.sender.saveDraft(shared)
  expect(requests.map(({ body }) => body)).toMatchObject([
    { amount: 8000, description: 'Dinner', taxes: [{ base_amount: 7000 }] },
    { amount: 8000, taxes: [] },
    { mileage: 5000, rate: '0.3', amount: 1500, reimbursable_amount: 1500 },
    { mileage: 7000, currency: 'GBP', amount: 2100 },
  ])
})

test('whoever signs in while the latest state is still asked for saves nothing of the last person’s', async () => {
  const { requests } = fakePlatform({ [update]: stored })
  const copy = new WorkingCopy(stored, facts)
  copy.edit({ description: 'Dinner' })
  // The session changes while the load is still running. The save has to notice this after the
  // load and reject before its PUT, or the edits of one person would be sent in the session of the
  // next.
  mockLoading.mockImplementationOnce(() => (endSession(), beginSession()))
  await expect(copy.sender.saveDraft(new ExpensableCollection())).rejects.toThrow()
  expect(requests).toEqual([])
})

// Whichever half was typed, the other half comes from the form: 1500 stays in EUR and USD stays
// with 1210. The others' 200,000 must not end up beside either.
test.each<[string, Partial<ExpensableAttributes>, Partial<ExpensableAttributes>]>([
  ['an amount', { amount: 1500 }, { currency: 'JPY', amount: 200_000 }],
  ['a currency', { currency: 'USD' }, { amount: 200_000 }],
])('%s that somebody has written is not paired with what others have written', async (_, edit, changes) => {
  const { requests } = fakePlatform({ [update]: stored })
  const copy = new WorkingCopy({ ...stored, currency: 'EUR' }, facts)
  copy.edit(edit)
  mockChanges = { currency: 'EUR', amount: 1210, ...changes }
  await copy.sender.saveDraft(new ExpensableCollection())
  expect(requests[0]?.body).toMatchObject({ currency: 'EUR', amount: 1210, ...edit })
})

// After the reading the platform itself holds 4235 USD, so a later load brings these as the latest
// state. The 1250 EUR that the form kept must then count as written here, or the save would give
// way to the receipt. The VAT follows the corrected tax row, 519 instead of 735.
test('what the form keeps against a receipt is saved, though the platform has stored what it read', async () => {
  const { requests } = fakePlatform({ [made]: read, 'PUT /expenses/expensables/9': read })
  const copy = new WorkingCopy({ ...buildExpensable().toJS(), currency: 'EUR' }, facts)
  copy.edit({ amount: 1250 })
  await copy.sender.read([receipt], new ExpensableCollection())
  mockChanges = read
  const [tax] = copy.expensable.get('taxes') ?? []
  copy.edit({ taxes: [{ ...tax, amount: 519 }] })
  await copy.sender.saveDraft(new ExpensableCollection())
  expect(requests[1]?.body).toMatchObject({
    amount: 1250,
    currency: 'EUR',
    merchant_name: 'Bakery',
    taxes: [{ amount: 519 }],
    vat_amount: 519,
  })
})

// A file makes the request a multipart form, where null can't be expressed. The emptied
// description goes as '' and the emptied taxes as a list with one empty string. The reference held
// nothing before, so there is nothing to empty and it stays null.
test('with a receipt, what was emptied goes as an empty part: a form holds no null', async () => {
  const { requests } = fakePlatform({ [update]: stored })
  mockChanges = stored
  const copy = new WorkingCopy(stored, facts)
  copy.edit({ description: null, taxes: [], reference: null })
  copy.files.add([receipt])
  await copy.sender.saveDraft(new ExpensableCollection())
  expect(requests[0]?.body).toMatchObject({ description: '', taxes: [''], reference: null })
})

/**
 * These constants stand below tests that use them, which works because the test bodies run only
 * after the whole module has been evaluated.
 */
const made = 'POST /expenses/expensables/create_from_document'
const filled = 'POST /expenses/expensables/7/update_from_document'
/**
 * What the platform makes of the receipt: 3500 at 0.21 gives 735 of tax and 4235 in all. Its
 * currency and amount differ from those typed in the tests, so the results show which side has
 * won.
 */
const read = {
  id: 9,
  resource_type: 'Expense',
  status: 'draft',
  creation_type: 'manual',
  currency: 'USD',
  amount: 4235,
  merchant_name: 'Bakery',
  document_number: 'F-1',
  effective_on: '2026-05-19',
  taxes: [{ base_amount: 3500, percentage: 0.21, amount: 735 }],
  files: [{ id: 4, content_type: 'image/png', url: 'https://files.test/4', filename: 'New.png' }],
}

// The amount decides for the pair. Typed 1250 keeps its EUR, but a currency without an amount
// gives way, as GBP beside the receipt's 4235 would be wrong.
test.each([
  ['no amount', {}, { currency: 'USD', amount: 4235 }],
  ['no amount, in another currency', { currency: 'GBP' }, { currency: 'USD', amount: 4235 }],
  ['an amount', { amount: 1250 }, { currency: 'EUR', amount: 1250 }],
])(
  'with %s typed, a receipt makes a new expense: it never beats what was typed',
  async (_case, typed, money) => {
    const { requests } = fakePlatform({ [made]: read })
    const copy = new WorkingCopy({ ...buildExpensable().toJS(), currency: 'EUR' }, facts)
    const shared = new ExpensableCollection()
    copy.edit({ user_merchant: 'Mine', merchant_name: 'Mine', description: 'Lunch', ...typed })
    await copy.sender.read([receipt], shared)
    expect(requests[0]?.body).toMatchObject({ description: 'Lunch', files: [{ name: 'New.png' }] })
    expect(copy.expensable.toJS()).toMatchObject({
      id: 9,
      ...money,
      user_merchant: 'Mine',
      document_number: 'F-1',
      taxes: [{ base_amount: 3500, percentage: 21, amount: 735 }],
    })
    expect(copy.filesToShow.map(({ name }) => name)).toEqual(['New.png'])
    // The shared collection has the platform's 4235 even where the form keeps 1250, since the
    // form's amount hasn't been saved yet.
    expect(shared.toJS()).toMatchObject([{ id: 9, amount: 4235 }])
  },
)

// The form was opened with 1210 and keeps it against the receipt's 4235, though nobody typed it
// here. The reference wasn't edited either, yet 'Theirs' replaces 'R-1', because it is a change by
// another person and not something the receipt says.
test('a receipt fills only what a stored expense doesn’t say, whoever has said it', async () => {
  const answer = { ...read, ...stored, merchant_name: 'Bakery', description: '', amount: 4235 }
  fakePlatform({ [filled]: { ...answer, reference: 'Theirs' } }) // written by somebody else meanwhile
  const copy = new WorkingCopy({ ...stored, files: [], merchant_name: null, reference: 'R-1' }, facts)
  copy.edit({ description: 'Dinner' })
  await copy.sender.read([receipt], new ExpensableCollection())
  expect(copy.expensable.toJS()).toMatchObject({
    amount: 1210,
    description: 'Dinner',
    reference: 'Theirs',
    merchant_name: 'Bakery',
    user_merchant: 'Bakery',
    document_number: 'F-1',
    taxes: [{ base_amount: 1000, percentage: 21, amount: 210 }],
  })

  // The empty amount of an automatic expense isn't something a person has left out, so the reading
  // fills it.
  const card = { ...stored, creation_type: 'automatic', files: [] } as const // nobody may write its amount
  const byCard = new WorkingCopy({ ...card, amount: null }, facts)
  await byCard.sender.read([receipt], new ExpensableCollection())
  expect(byCard.expensable.get('amount')).toBe(4235)
})

// The answer repeats the 2000 and the 'B-1' that the form was opened with. That is old news, so
// both stay empty and the next save empties them on the platform too; only the document number is
// new and comes in.
test('nor does it bring back what somebody has emptied, as long as it says nothing new', async () => {
  const draft = { ...stored, amount: 2000, currency: 'EUR', merchant_tin: 'B-1', files: [] }
  const { answers, requests } = fakePlatform({ [filled]: { ...read, ...draft }, [update]: draft })
  mockChanges = draft
  const emptied = { amount: null, currency: 'EUR', merchant_tin: '' }
  const copy = new WorkingCopy(draft, facts)
  copy.edit({ amount: null, merchant_tin: '' })
  await copy.sender.read([receipt], new ExpensableCollection())
  expect(copy.expensable.toJS()).toMatchObject({ ...emptied, document_number: 'F-1' })
  await copy.sender.saveDraft(new ExpensableCollection())
  expect(requests.at(-1)?.body).toMatchObject(emptied)

  // Here the answer says 4235 USD instead of the known 2000 EUR. That does come from the receipt,
  // so it fills the emptied amount and brings its currency along.
  const other = new WorkingCopy(draft, facts)
  other.edit({ amount: null })
  answers[filled] = { ...draft, amount: 4235, currency: 'USD' }
  await other.sender.read([receipt], new ExpensableCollection())
  expect(other.expensable.toJS()).toMatchObject({ amount: 4235, currency: 'USD' })

  // The same rule holds for a single tax row: the answer still lists both known rows, so the one
  // deleted here must not return, and only the 30 remains.
  const drinks = { base_amount: 300, percentage: 0.1, amount: 30 }
  const taxed = { ...draft, taxes: [...stored.taxes, drinks] }
  const corrected = new WorkingCopy(taxed, facts)
  corrected.edit({ taxes: corrected.expensable.get('taxes')?.slice(1) })
  answers[filled] = taxed
  mockChanges = taxed
  await corrected.sender.read([receipt], new ExpensableCollection())
  expect(corrected.expensable.get('taxes')).toMatchObject([{ amount: 30 }])

  // In a new expense, merchant and taxes typed and then deleted are back where they began. Nothing
  // known was emptied, so the receipt may fill them.
  const begun = new WorkingCopy(buildExpensable().toJS(), facts)
  begun.edit({ user_merchant: 'Mine', merchant_name: 'Mine', taxes: [{ id: 'mine' }] })
  begun.edit({ user_merchant: '', merchant_name: '', taxes: [] })
  answers[made] = read
  await begun.sender.read([receipt], new ExpensableCollection())
  expect(begun.expensable.toJS()).toMatchObject({ user_merchant: 'Bakery', taxes: [{ amount: 735 }] })
})

// A refused reading keeps the receipt in the form, so that nobody has to add it again.
test('a receipt that could not be read goes with the next save; one whose answer was lost makes nothing twice', async () => {
  const { answers, requests } = fakePlatform({ [made]: refuse(422) })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  await expect(copy.sender.read([receipt], shared)).rejects.toThrow()
  expect(copy.filesToShow).toEqual([receipt])

  answers[made] = lose
  // This reading is given no new receipts, and its answer is lost. The expense is later found by
  // its access token, so the save is a PUT to 9 instead of another create, and it still carries
  // the receipt that was waiting.
  await expect(copy.sender.read([], shared)).rejects.toThrow()
  answers[list] = [{ ...read, access_token: copy.accessToken }]
  answers['PUT /expenses/expensables/9'] = read
  await copy.sender.saveDraft(shared)
  expect(requests.filter(({ call }) => call !== list).map(({ call }) => call)).toEqual([
    made,
    made,
    'PUT /expenses/expensables/9',
  ])
  expect(requests.at(-1)?.body).toMatchObject({ files: [{ name: 'New.png' }] })
})

// The reading first looks for the expense of the lost save. It finds 7 by the token and therefore
// goes to `update_from_document`; `create_from_document` would make a second expense.
test('a receipt is read also where a lost save turns out to have made the expense', async () => {
  const { answers, requests } = fakePlatform({ [create]: lose, [list]: lose })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  copy.edit({ description: 'Lunch' })
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  const { files: _, ...draft } = { ...stored, amount: null, taxes: [], access_token: copy.accessToken }
  answers[list] = [draft]
  answers[filled] = { ...read, ...draft, amount: 4235 }
  await copy.sender.read([receipt], shared)
  expect(requests.at(-1)).toMatchObject({ call: filled, body: { files: [{ name: 'New.png' }] } })
  expect([copy.expensable.get('amount'), copy.files.added]).toEqual([4235, []])
})

// Three attempts leave three kinds of leftovers: a menu that was refused, a typed amount whose
// save was lost, and a receipt that arrived unheard. The last save must send the first two and not
// the third.
test('where a receipt has made the expense unheard after a lost save, what else was written and added is saved', async () => {
  const { answers, requests } = fakePlatform({ [made]: refuse(422), [create]: lose, [list]: [] })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  const menu = new LocalAttachment({ uri: 'file:///menu.png', name: 'Menu.png', type: 'image/png' })
  copy.edit({ amount: 1250 })
  await expect(copy.sender.read([menu], shared)).rejects.toThrow()
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  // The expense is listed just before the answer is lost, so the reading can find it at once and
  // succeed.
  answers[made] = () => {
    answers[list] = [{ ...read, access_token: copy.accessToken }]
    lose()
  }
  await copy.sender.read([receipt], shared)
  answers['PUT /expenses/expensables/9'] = read
  await copy.sender.saveDraft(shared)
  expect(requests.at(-1)?.body).toMatchObject({ amount: 1250, files: [{ name: 'Menu.png' }] })
})

// An answer that was never heard can't be merged on arrival, so the expense found later has to be
// treated as the result of a reading. The blank tax row that comes with an invoice must not count
// as typed, or it would keep out the receipt's 735.
test.each([
  ['at once', false],
  ['by the next save', true],
])(
  'a receipt that is found after a lost answer fills as much as one that is heard of: %s',
  async (_, isLate) => {
    const { answers, requests } = fakePlatform({ [list]: [] })
    const copy = new WorkingCopy(buildExpensable().toJS(), facts)
    copy.edit({ document_type: 'invoice', taxes: [{ id: 'first' }] }) // an invoice asks for one
    const found = () => [{ ...read, access_token: copy.accessToken }]
    answers[made] = () => {
      // With the list lost as well, the reading fails and it is left to the next save to find the
      // expense. Otherwise the list already has it and the reading ends well.
      answers[list] = isLate ? lose : found()
      lose()
    }
    const reading = copy.sender.read([receipt], new ExpensableCollection())
    if (isLate) {
      await expect(reading).rejects.toThrow()
      answers[list] = found()
      answers['PUT /expenses/expensables/9'] = ({ body }: { body: object }) => ({
        ...read,
        ...body,
        files: [],
      })
      await copy.sender.saveDraft(new ExpensableCollection())
      expect(requests.at(-1)?.body).toMatchObject({ amount: 4235, taxes: [{ amount: 735 }] })
    } else await reading
    expect(copy.expensable.toJS()).toMatchObject({
      id: 9,
      document_type: 'invoice',
      taxes: [{ amount: 735 }],
    })
  },
)

// The expense that turns up stems from the lost save and not from the refused receipt. Its two tax
// rows are therefore what the form itself had sent, and the row deleted since must not come back
// as if a receipt had named it.
test('after a receipt that could not be read, a lost save brings back nothing that somebody has deleted since', async () => {
  const { answers, requests } = fakePlatform({ [made]: refuse(422), [create]: lose, [list]: lose })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const [food, drinks] = [
    { percentage: 10, amount: 100 },
    { percentage: 21, amount: 210 },
  ]
  const shared = new ExpensableCollection()
  await expect(copy.sender.read([receipt], shared)).rejects.toThrow()
  copy.edit({ taxes: [food, drinks] })
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  const sent = requests.find(({ call }) => call === create)?.body
  // Exactly what the create carried, apart from the files, so that any difference from the form is
  // an edit made after the save.
  const latest = { ...sent, files: [], id: 9, status: 'draft', access_token: copy.accessToken }
  answers[list] = [latest]
  answers['PUT /expenses/expensables/9'] = latest
  copy.edit({ taxes: [food] })
  await copy.sender.saveDraft(shared)
  expect(requests.at(-1)?.body).toMatchObject({ taxes: [{ amount: 100 }] })
})

// The receipt has been stored as file 4 by the reading, while the signed document is known only to
// the form. The failed save must keep that document and go on hiding the receipt it covers.
test('a signed document stands for its receipts; if that can’t be saved at once, the next save does it', async () => {
  const signed = {
    id: 5,
    file: { id: 6, url: 'https://files.test/6', filename: 'a.pdf' },
    original_files: [],
  }
  const { answers, requests } = fakePlatform({ 'POST /expenses/signed_documents': signed, [made]: read })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  await copy.sender.sign([receipt], 'aeat')
  await copy.sender.read([receipt], shared)
  answers['PUT /expenses/expensables/9'] = refuse(500)
  await expect(copy.sender.saveDraft(shared)).rejects.toThrow()
  expect([copy.signedDocument?.id, copy.filesToShow]).toEqual([5, []])

  // The repeated save links document 5 and removes file 4 in one request, so the expense never
  // holds both or neither in between.
  answers[list] = [read]
  answers['PUT /expenses/expensables/9'] = { ...read, files: [], signed_document: signed }
  await copy.sender.saveDraft(shared)
  expect(requests.at(-1)?.body).toMatchObject({ signed_document_id: 5, files_id_to_remove: [4], files: [] })
  expect(copy.signedDocument?.id).toBe(5)
})

test('of two receipts with one name, the right one goes; with the signed file goes its document', async () => {
  fakePlatform({ [update]: stored })
  const twin = new LocalAttachment({ uri: 'file:///other.png', name: 'New.png', type: 'image/png' })
  const signed_document = { id: 5, file: { id: 6, url: 'https://files.test/6', filename: 'a.pdf' } }
  const copy = new WorkingCopy({ ...stored, signed_document }, facts)
  copy.files.add([receipt, twin])
  // A different object with the same location and name as the first receipt. It takes away just
  // that one, so files are matched by where they lie, neither by identity nor by name, which the
  // twin shares.
  copy.removeFile(new LocalAttachment({ uri: receipt.resource, name: receipt.name, type: 'image/png' }))
  expect(copy.files.added).toEqual([twin])
  // The file of the signature goes through the same method as a receipt. Its id 6 is noted for
  // removal and the document leaves the form with it.
  copy.removeFile(copy.signedDocument!.file)
  expect([copy.signedDocument, copy.files.removedIds]).toEqual([undefined, [6]])
  await copy.sender.saveDraft(new ExpensableCollection())
  const file = { ...signed_document.file, id: 9 }
  // Once saved, the removal is settled and hides only what was removed. A new document with
  // another id is shown.
  copy.follow({ ...stored, signed_document: { id: 8, file } }) // somebody else has signed it anew
  expect(copy.signedDocument?.id).toBe(8)
})
