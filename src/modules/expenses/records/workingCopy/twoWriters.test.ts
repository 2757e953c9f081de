/*
 * Checks that saving a WorkingCopy merges with what somebody else has written to the same expense,
 * also where requests or answers get lost. keepLunch builds one expense in memory, handlers that
 * change it, and a copy opened from it. A test edits the copy, assigns to the stored expense
 * directly as the other person, and presses save. The counters on `line` decide whether a change
 * is dropped before or after it is stored. What is checked is mostly the stored expense, sometimes
 * also the bodies that went out.
 */
import { pause } from '@/core/network'
import { LateArrival } from '@/data/http'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'

import { factsWith, openField } from '../testing/formFacts'
import { WorkingCopy } from './WorkingCopy'

// Each load asks the fake platform afresh, so a save sees what a test has written to the expense
// by then. The real module is required inside the function because jest lifts this call above the
// imports.
jest.mock('./loadForm', () => ({
  loadStored: async (id: number) => ({
    attributes: await jest.requireActual('../storedExpenses').askForExpense(id),
  }),
}))

const fields = ['exchange_rate', 'reimbursable_amount', 'reimbursable_currency']
const facts = {
  ...factsWith(...fields.map(name => openField(name, { fieldType: 'cents' }))),
  legalEntityCurrency: 'EUR',
}

type Attributes = Partial<ExpensableAttributes>
const paper = (id: number, filename: string) => ({ id, filename, url: `https://files.test/${id}` })
const scan = new LocalAttachment({ uri: 'file:///scan.png', name: 'Scan.png', type: 'image/png' })

/** With all that is sent again after silence. */
const LONGEST_SAVE = 30_000
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** A platform that keeps one lunch, for two people who write about it. */
function keepLunch(begun: Attributes = {}) {
  // The expense itself is 7, so uploads are numbered from 8 on. Files of the other person use 90
  // and can't collide with them.
  let lastId = 7
  const lunch: Attributes = {
    id: 7,
    resource_type: 'Expense',
    status: 'draft',
    creation_type: 'manual',
    payment: 'reimbursable',
    amount: 1200,
    currency: 'EUR',
    reimbursable_currency: 'EUR',
    effective_on: '2026-05-20',
    files: [],
    ...begun,
  }
  /** Of the changes to come: how many never arrive, and how many arrive unheard. */
  const line = { lostRequests: 0, lostAnswers: 0 }
  // Holds lost requests too, as the body is noted before it is decided whether the request
  // arrives.
  const sent: Attributes[] = []
  const change =
    (more: Attributes = {}) =>
    ({ body = {} }: { body?: Attributes }) => {
      sent.push(body)
      // The count is compared before it drops, so 1 loses exactly one request and leaves the
      // expense untouched. Below zero it loses nothing more.
      if (line.lostRequests-- > 0) return refuse(504)
      const { files = [], files_id_to_remove: removed = [], ...rest } = body
      const uploads = files.map(file => paper(++lastId, 'name' in file ? file.name : ''))
      const kept = (lunch.files ?? []).filter(file => !('id' in file) || !removed.includes(file.id ?? 0))
      // `more` follows the body so that handing in sets the status to pending whatever the body
      // says. The body names only files to add and to remove, so the new list has to be put
      // together from what was there.
      Object.assign(lunch, rest, more, { files: [...kept, ...uploads] })
      // By now the change is stored, so the sender hears a failure about something that has
      // happened. Infinity stays Infinity when counted down and loses one answer after another
      // until a test sets it back.
      if (line.lostAnswers-- > 0) return refuse(504)
      return { ...lunch }
    }
  const { answers } = fakePlatform({
    'GET /expenses/expensables': () => [{ ...lunch }],
    'PUT /expenses/expensables/7': change(),
    'POST /expenses/expensables/ready_to_review': change({ status: 'pending' }),
    'POST /expenses/expensables/7/update_from_document': change(),
    'POST /expenses/signed_documents': {
      id: 5,
      file: { id: 6, url: 'https://files.test/6', filename: 'a.pdf' },
    },
  })
  // Opened from a copy of the attributes, so a test can assign to `lunch` without the form
  // noticing.
  const copy = new WorkingCopy({ ...lunch }, facts)
  const shared = new ExpensableCollection()
  // The save isn't awaited at once, since its waits run on the faked clock and would never end
  // before that moves. Both outcomes become words first, so that a rejection is already handled
  // while the time advances. A save that resolves to false would read as 'saved' too.
  const press = async (way: 'saveDraft' | 'sendForApproval' = 'saveDraft') => {
    const outcome = copy.sender[way](shared).then(
      () => 'saved',
      () => 'failed',
    )
    await jest.advanceTimersByTimeAsync(LONGEST_SAVE)
    return outcome
  }
  return { lunch, line, sent, copy, press, shared, answers }
}

// The platform holds 1300 EUR that the form never heard of, then 200,000 JPY from somebody else.
// 1200 is the very amount the form was opened with, so comparing with that alone would take it for
// no edit and let the yen win. Amount and currency must go out as one pair.
test.each<[string, number, Attributes]>([
  ['put back', 1200, { amount: 1200, currency: 'EUR' }],
  ['corrected', 1500, { amount: 1500, currency: 'EUR' }],
])('an amount that was saved unheard and %s stays with its currency', async (_case, amount, expected) => {
  const { lunch, line, copy, press } = keepLunch()
  copy.edit({ amount: 1300 })
  line.lostAnswers = Infinity
  expect(await press()).toBe('failed')
  line.lostAnswers = 0
  copy.edit({ amount })
  Object.assign(lunch, { amount: 200_000, currency: 'JPY', description: 'In Osaka' })
  expect(await press()).toBe('saved')
  expect(lunch).toMatchObject({ ...expected, description: 'In Osaka' })
})

// Without an amount the chosen GBP doesn't count as half of a pair, so both parts come from the
// other person. Mixing them would turn 200,000 yen into 200,000 pounds.
test('a currency that was chosen before there was an amount takes neither from whoever has written both', async () => {
  const { lunch, copy, press } = keepLunch({ amount: null })
  copy.edit({ currency: 'GBP' })
  Object.assign(lunch, { amount: 200_000, currency: 'JPY' })
  expect(await press()).toBe('saved')
  expect(lunch).toMatchObject({ amount: 200_000, currency: 'JPY' })
})

// The stored state is loaded again before each attempt. The other person's 1500 comes after two
// seconds, between the second and the third attempt, so the first two bodies carry 1200 and the
// last two 1500. A body built once would put 1200 back.
test('a change goes out until the line is back, each time over what somebody else has written since', async () => {
  const { lunch, line, sent, copy, press } = keepLunch()
  copy.edit({ description: 'Lunch' })
  line.lostRequests = 3
  setTimeout(() => (lunch.amount = 1500), 2_000)
  expect(await press()).toBe('saved')
  expect(sent.map(({ amount }) => amount)).toEqual([1200, 1200, 1500, 1500])
  expect(lunch).toMatchObject({ description: 'Lunch', amount: 1500 })
})

test('a second form of the expense waits for the slow save of the first, and undoes none of it', async () => {
  const { lunch, copy, press, shared, answers } = keepLunch()
  const update = 'PUT /expenses/expensables/7'
  const change = answers[update] as (asked: object) => unknown
  answers[update] = async (asked: object) => {
    // The quick handler is put back before the pause, so only the first save is slow. Its body
    // still says amount 1200; if the second form didn't wait, its 1500 would be stored first and
    // then overwritten.
    answers[update] = change
    await pause(20)
    return change(asked)
  }
  const second = new WorkingCopy({ ...lunch }, facts)
  copy.edit({ description: 'Lunch' })
  second.edit({ amount: 1500 })
  await Promise.all([press(), second.sender.saveDraft(shared)])
  expect(lunch).toMatchObject({ description: 'Lunch', amount: 1500 })
})

// A quote counts only for its two currencies and its day. 1240 at 1.158 gives 1435.92, sent as
// 1436; after the move to the 19th the press fails without sending anything, and the new rate
// gives 1240 × 1.2 = 1488. So there are two bodies for three presses.
test('what is paid back is worked out anew before it is sent, where somebody has moved the expense to another day', async () => {
  const { lunch, line, sent, copy, press } = keepLunch()
  copy.edit({ amount: 1240, currency: 'GBP' })
  copy.takeQuote({ exchange: 'GBP,EUR,2026-05-20', rate: 1.158 })
  line.lostRequests = 1
  expect(await press('sendForApproval')).toBe('failed')
  lunch.effective_on = '2026-05-19'
  expect(await press('sendForApproval')).toBe('failed') // the form asks for the rate of that day
  copy.takeQuote({ exchange: 'GBP,EUR,2026-05-19', rate: 1.2 })
  expect(await press('sendForApproval')).toBe('saved')
  expect(sent.map(({ reimbursable_amount }) => reimbursable_amount)).toEqual([1436, 1488])
  expect(lunch).toMatchObject({ status: 'pending', effective_on: '2026-05-19', currency: 'GBP' })
})

// Only the payment method is edited, yet whether and in which currency the expense is paid back
// goes along with it. Otherwise the cash payment would be stored next to the other phone's
// 'not_reimbursable' and a currency of null.
test('what is to be paid back keeps its currency, though another phone says that the company has paid', async () => {
  const { lunch, copy, press } = keepLunch()
  Object.assign(lunch, { payment: 'not_reimbursable', reimbursable_currency: null })
  copy.edit({ payment_method: 'cash' })
  expect(await press()).toBe('saved')
  expect(lunch).toMatchObject({ payment: 'reimbursable', reimbursable_currency: 'EUR' })
})

// The lost request has stored nothing, so the amount is still 1200 when the other phone hands the
// expense in. The next press then saves 1500 by a PUT. If that is refused, it rejects with
// LateArrival instead of passing as done.
test('what was corrected before another phone has handed the expense in is saved too, or people are told', async () => {
  for (const isRefused of [false, true]) {
    const { lunch, line, copy, press, answers } = keepLunch()
    copy.edit({ amount: 1500 })
    line.lostRequests = 1
    expect(await press('sendForApproval')).toBe('failed')
    lunch.status = 'pending'
    if (isRefused) answers['PUT /expenses/expensables/7'] = refuse(403)
    const outcome = await copy.sender
      .sendForApproval(new ExpensableCollection())
      .catch((reason: unknown) => reason)
    expect([outcome instanceof LateArrival, lunch.amount]).toEqual(isRefused ? [true, 1200] : [false, 1500])
  }
})

const namesOf = ({ files = [] }: Attributes) => files.map(file => 'filename' in file && file.filename)

// After the first press the platform holds the scan or doesn't, and the form can't tell which. The
// next save must neither upload it twice nor leave it behind when it was taken back, and
// Theirs.png survives in all four cases.
test.each([
  ['arrived', { lostAnswers: 1 }],
  ['never arrived', { lostRequests: 1 }],
])(
  'a receipt whose save %s unheard is there once, or not at all when it was taken back',
  async (_case, lost) => {
    for (const isTakenBack of [false, true]) {
      const { lunch, line, copy, press } = keepLunch()
      copy.files.add([scan])
      Object.assign(line, lost)
      await press()
      if (isTakenBack)
        copy.filesToShow.filter(({ name }) => name === 'Scan.png').forEach(file => copy.removeFile(file))
      lunch.files = [...(lunch.files ?? []), paper(90, 'Theirs.png')]
      expect(await press()).toBe('saved')
      expect(namesOf(lunch).sort()).toEqual(isTakenBack ? ['Theirs.png'] : ['Scan.png', 'Theirs.png'])
      expect(copy.filesToShow.map(({ name }) => name).sort()).toEqual(namesOf(lunch).sort())
    }
  },
)

// A lost reading leaves its receipt waiting for the next save. The second round swaps that receipt
// for another, so the save can't count on finding the one it once sent. In both rounds the
// corrected amount, day and category stay.
test('after a receipt that never arrived, a save undoes nothing that others have corrected, whatever receipts come next', async () => {
  const other = new LocalAttachment({ uri: 'file:///other.png', name: 'Other.png', type: 'image/png' })
  for (const replaced of [[], [scan]]) {
    const { lunch, line, copy, press, shared } = keepLunch()
    line.lostRequests = 1
    await expect(copy.sender.read([scan], shared)).rejects.toThrow()
    const corrected = { amount: 1500, effective_on: '2026-05-18', category: 'travel' }
    Object.assign(lunch, corrected, { files: [paper(90, 'Theirs.png')] })
    replaced.forEach(file => copy.removeFile(file))
    if (replaced.length > 0) copy.files.add([other])
    copy.edit({ description: 'Lunch' })
    expect(await press()).toBe('saved')
    expect(lunch).toMatchObject({ ...corrected, description: 'Lunch' })
    expect(namesOf(lunch)).toEqual(['Theirs.png', replaced.length > 0 ? 'Other.png' : 'Scan.png'])
  }
})

test('of two receipts with one name neither is taken for the other, though only the second has arrived unheard', async () => {
  const { lunch, line, sent, copy, press, shared } = keepLunch()
  const other = new LocalAttachment({ uri: 'file:///other.png', name: 'Scan.png', type: 'image/png' })
  line.lostRequests = 1
  await expect(copy.sender.read([scan], shared)).rejects.toThrow()
  line.lostAnswers = 1
  await expect(copy.sender.read([other], shared)).rejects.toThrow()
  expect(await press()).toBe('saved')
  // Both receipts go out again, yet only two files remain, so the one that had arrived unheard is
  // removed by the same save. Matching by name would have taken it for the first receipt and lost
  // one of the pictures.
  expect(sent.at(-1)?.files).toMatchObject([{ uri: 'file:///scan.png' }, { uri: 'file:///other.png' }])
  expect(namesOf(lunch)).toEqual(['Scan.png', 'Scan.png'])
})

// The reading has stored the scan as a file of its own before the save. Saving the signature
// removes that file, while file 90, which the form has never seen, stays.
test('a signed scan takes the place of its own pictures, and of nothing that somebody else has added', async () => {
  const { lunch, copy, press, shared } = keepLunch()
  await copy.sender.sign([scan], 'aeat')
  await copy.sender.read([scan], shared)
  lunch.files = [...(lunch.files ?? []), paper(90, 'Theirs.png')]
  expect(await press()).toBe('saved')
  expect([namesOf(lunch), lunch.signed_document_id]).toEqual([['Theirs.png'], 5])
})
