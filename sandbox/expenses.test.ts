/*
 * Tests expenses and their groups from outside, through a running sandbox that is asked over REST
 * and GraphQL. One server serves all tests, but its state is reset and both people sign in again
 * before each, so no test sees what another wrote. The helpers read groups and expenses afresh at
 * every call, which lets a test compare the state before and after a change.
 */
import type { DocumentNode } from 'graphql'
import {
  CreateGroupDocument,
  DeleteGroupDocument,
  GetGroupsDocument,
  SendGroupForApprovalDocument,
  UpdateGroupDocument,
} from '@/data/graphql/generated'
import type { GetGroupsQuery } from '@/data/graphql/generated/operations/GetGroups'
import { createSandbox, type Sandbox } from './index'
import { decide, signIn } from './testClient'

type Person = Awaited<ReturnType<typeof signIn>>

let sandbox: Sandbox
let spender: Person
let manager: Person
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(async () => {
  // The date is fixed because the month ranges below and the expected groups depend on it. The
  // sign-ins follow the reset, so that they belong to the freshly seeded platform.
  sandbox.reset(new Date('2026-05-20T10:00:00Z'))
  spender = await signIn(sandbox.url, 'spender')
  manager = await signIn(sandbox.url, 'manager')
})
afterAll(() => sandbox.close())

const companyId = 11
/**
 * Whole months at an offset of two hours: this one begins at 22:00 UTC on 30 April.
 */
const may = { from: '2026-05-01T00:00:00.000+02:00', to: '2026-05-31T23:59:59.999+02:00' }
const april = { from: '2026-04-01T00:00:00.000+02:00', to: '2026-04-30T23:59:59.999+02:00' }

/**
 * Given variables replace the default as a whole. Whoever passes a month alone therefore asks
 * without includeDrafts, and whoever passes nothing gets May with drafts.
 */
async function groupsOf(person: Person, variables: object = { ...may, includeDrafts: true }) {
  const me = (await person.get('/employees/me')).body.id
  const { data } = await person.graphql(GetGroupsDocument, { companyId, employeeIds: [me], ...variables })
  return (data as GetGroupsQuery).expenses?.expensableGroups ?? []
}
const groupNamed = async (name: string) =>
  (await groupsOf(spender)).find(group => group.name === name) ?? fail(`There is no group “${name}”`)

/** The record, or nothing where the platform refuses. */
async function change(person: Person, document: DocumentNode, variables: object): Promise<object | null> {
  const { data } = await person.graphql(document, { companyId, ...variables })
  // The first value is taken as the payload, whatever the mutation is called, so a document passed
  // in here should hold a single mutation.
  const [payload] = Object.values(
    data?.expensesMutations as Record<string, { expensableGroup: object | null }>,
  )
  return payload?.expensableGroup ?? null
}

const list = async (person: Person, query: string): Promise<Record<string, unknown>[]> =>
  (await person.get(`/expenses/expensables?include_manual_drafts=true&${query}`)).body
/**
 * Asks as the spender, even after the manager has decided on the group.
 */
const contentsOf = (id: number) => list(spender, `group_ids[]=${id}&include_grouped=true`)

test('a month has the groups sent in it, drafts for whoever asks, and what somebody reported for others', async () => {
  const names = async (variables: object) => (await groupsOf(spender, variables)).map(({ name }) => name)
  expect(await names(april)).toEqual(['Oven repair course'])
  expect(await names(may)).not.toContain('Trade fair')
  expect(await names({ ...april, includeDrafts: true })).toContain('Trade fair')

  const me = (await manager.get('/employees/me')).body.id
  const own = await list(manager, `employee_ids[]=${me}`)
  // Naming oneself as reporter widens the list instead of narrowing it: five expenses of one's
  // own, and a sixth reported for somebody else.
  const both = await list(manager, `employee_ids[]=${me}&reporter_ids[]=${me}`)
  expect(own).toHaveLength(5)
  expect(both.length).toBe(own.length + 1)
})

test('a group is added up in the currency that it was spent in, or in that of the company', async () => {
  const group = await groupNamed('Baking contest in Boston')
  expect(group).toMatchObject({ amount: 54_100, currency: 'USD', notReimbursableAmount: 48_000 })
  const draft = await groupNamed('Christmas dinner')
  expect(draft).toMatchObject({ amount: null, currency: null, expensablesCount: 0 })

  const expense = { status: 'draft', amount: 1080, currency: 'USD', group_id: draft.id }
  // The same amount is spent once in each currency. With two currencies the group is added up in
  // euros: 1080 USD count as 1000 EUR, a rate of 1.08, and with the other 1080 EUR that makes
  // 2080.
  for (const currency of ['USD', 'EUR']) await spender.post('/expenses/expensables', { ...expense, currency })
  expect(await groupNamed('Christmas dinner')).toMatchObject({ amount: 2080, currency: 'EUR' })
})

test('a group is sent with all that is in it, once that is finished, and decided as a whole', async () => {
  const unfinished = await groupNamed('Trade fair')
  expect(await change(spender, SendGroupForApprovalDocument, { id: unfinished.id })).toBeNull()
  expect(await groupNamed('Trade fair')).toEqual(unfinished)

  const { id, name } = await groupNamed('Flour suppliers in Zamora')
  // As a set, the statuses shrink to one entry when all expenses in the group agree, so one left
  // behind would show up as a second entry.
  const statuses = async () => new Set((await contentsOf(id)).map(({ status }) => status))
  expect(await change(spender, SendGroupForApprovalDocument, { id })).toMatchObject({ status: 'pending' })
  expect(await statuses()).toEqual(new Set(['pending']))
  expect(await change(spender, SendGroupForApprovalDocument, { id })).toBeNull()

  await decide(manager, 'approve', name ?? '')
  expect(await groupNamed('Flour suppliers in Zamora')).toMatchObject({ status: 'approved' })
  expect(await statuses()).toEqual(new Set(['approved']))

  // The group from above is approved by now, so this finds another one that was pending from the
  // start.
  const sentBefore = (await groupsOf(spender)).find(({ status }) => status === 'pending')?.name ?? ''
  await decide(manager, 'reject', sentBefore)
  expect(await groupNamed(sentBefore)).toMatchObject({ status: 'rejected' })
})

test('a deleted group takes its expenses along, but for what a card has paid', async () => {
  const { id } = await groupNamed('Flour suppliers in Zamora')
  // Read before the deletion, since afterwards the group's id no longer leads to its expenses.
  // They are then looked up by their own ids, with grouped ones included, so that one still tied
  // to the group could not go unnoticed.
  const before = await contentsOf(id)
  expect(await change(spender, DeleteGroupDocument, { id })).not.toBeNull()
  const left = await list(spender, `include_grouped=true&${before.map(one => `ids[]=${one.id}`).join('&')}`)
  // An array has to match in length too: exactly one expense is left, and it has lost its group.
  expect(left).toMatchObject([{ creation_type: 'automatic', group_id: null }])
})

test('only drafts move into and out of groups, and only while these are drafts', async () => {
  const { id: group_id } = await groupNamed('Christmas dinner')
  const month = await list(spender, 'from=2026-05-01&to=2026-05-31')
  const idOf = (status: string) => month.find(expensable => expensable.status === status)?.id
  const join = async (status: string, into = group_id) =>
    (await spender.post('/expenses/expensables/bulk_add_to_group', { ids: [idOf(status)], group_id: into }))
      .status
  // The month is read once, so both joins with 'draft' send the same expense. Its refusal here is
  // thus due to the group "New aprons", and it is still free to join the draft group in the next
  // line.
  expect([await join('paid'), await join('draft', (await groupNamed('New aprons')).id)]).toEqual([422, 422])
  expect([await join('draft'), (await contentsOf(group_id)).length]).toEqual([200, 1])
})

test('the platform does what its policies promise, to groups of every status', async () => {
  const promises = async (person: Person, key: string, id: number) => {
    const targets = [{ target_id: id, target_resource: '::Expenses::ExpensableGroup' }]
    const path = '/permissions/permissions/authorize_policies'
    return (await person.post(path, { policy_keys: [key], targets })).body[0].authorize
  }
  const outcomes: Record<string, string[]> = {}
  for (const person of [spender, manager]) {
    for (const { id, name, status } of await groupsOf(person)) {
      const mayEdit = await promises(person, 'expensable_groups.edit', id)
      const mayDelete = await promises(person, 'expensable_groups.delete', id)
      // The policies are asked first, because the changes may alter what they say, and the
      // deletion comes last, because nothing could be edited after it. The group keeps its own
      // name, so a permitted edit leaves it recognisable.
      const edited = await change(person, UpdateGroupDocument, { id, name, files: [], filesIdToRemove: [] })
      const deleted = await change(person, DeleteGroupDocument, { id })
      // The name is on both sides merely so that a failure tells which group it was.
      expect([name, Boolean(edited), Boolean(deleted)]).toEqual([name, mayEdit, mayDelete])
      ;(outcomes[status ?? ''] ??= []).push(`${mayEdit ? 'edit' : ''} ${mayDelete ? 'delete' : ''}`.trim())
    }
  }
  // One entry for each group, the spender's before the manager's; an empty text means neither edit
  // nor delete.
  expect(outcomes).toEqual({
    draft: ['edit delete', 'edit delete', 'edit delete'],
    pending: ['', 'edit'],
    approved: [''],
    in_payroll: [''],
    paid: [''],
    rejected: ['delete', ''],
  })
})

test('who may not add expenses makes no groups either', async () => {
  const onlooker = await signIn(sandbox.url, 'onlooker')
  // REST refuses with a status, whereas the mutation shows its refusal as a missing group.
  expect((await onlooker.post('/expenses/expensables', { amount: 100 })).status).toBe(403)
  expect(await change(onlooker, CreateGroupDocument, { name: 'Trip' })).toBeNull()
})

/**
 * Lacks an amount and files, the two things that a review asks for below; tests that need them add
 * them.
 */
const lunch = {
  category: 'meals',
  merchant_name: 'Casa Lucrecia',
  currency: 'EUR',
  effective_on: '2026-05-19',
}
const asForm = (parts: Record<string, string>) => {
  const form = new FormData()
  for (const [name, value] of Object.entries(parts)) form.append(name, value)
  form.append('files[]', new Blob(['a receipt'], { type: 'image/png' }), 'Receipt.png')
  return form
}

test('an expense that is refused leaves nothing behind, neither a new one nor a change', async () => {
  const review = '/expenses/expensables/ready_to_review'
  const before = await list(spender, '')
  expect(await spender.post(review, { id: null, ...lunch })).toMatchObject({
    status: 422,
    body: { errors: { amount: ['is missing'], files: ['is missing'] } },
  })
  const draft = before.find(({ status, merchant_name }) => status === 'draft' && merchant_name)
  // The description alone would be a valid change. Sent along with an amount of null it must not
  // be written either, which the comparison of the whole list shows.
  expect((await spender.post(review, { id: draft?.id, amount: null, description: 'New' })).status).toBe(422)
  expect(await list(spender, '')).toEqual(before)
})

test('what comes as a form is read as numbers and lists again; an empty part empties its field', async () => {
  // A form carries text, so the amount has to become a number again. The date keeps the day as
  // written, 19 May, although that moment is still 18 May in UTC.
  const sent = { ...lunch, amount: '1250', effective_on: '2026-05-19T00:00:00.000+02:00', budget_id: '' }
  const taxes = { 'taxes[0][base_amount]': '1000', 'taxes[0][percentage]': '0.25' }
  const { body: made } = await spender.post('/expenses/expensables', asForm({ ...sent, ...taxes }))
  expect(made).toMatchObject({
    amount: 1250,
    effective_on: '2026-05-19',
    budget_id: null,
    taxes: [{ base_amount: 1000, percentage: 0.25 }],
    files: [{ filename: 'Receipt.png' }],
  })
  // An empty "taxes[]" leaves an empty list and an empty description becomes null, while the
  // amount, which is not sent, stays at 1250.
  const emptied = asForm({ id: String(made.id), 'taxes[]': '', description: '' })
  const { body: sentOn } = await spender.post('/expenses/expensables/ready_to_review', emptied)
  expect(sentOn).toMatchObject({ id: made.id, status: 'pending', amount: 1250, taxes: [], description: null })
})
