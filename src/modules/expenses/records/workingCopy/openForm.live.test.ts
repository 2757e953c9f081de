/*
 * Runs the form's whole round trip against one sandbox server: load, open a working copy, edit,
 * save, then load again to see what was stored. The sandbox is started once and shared by all
 * tests here, and each test signs in before its first request. Expected values come from a fresh
 * load, not from the copy that was edited.
 */
import { LocalAttachment } from '@/data/stores/files'
import { ExpensableCollection } from '@/data/stores/expenses'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { loadForm, workingCopyStore } from '.'

jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only from sandbox.url.
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/**
 * Gives undefined when no merchant matches, and loadForm would then build a new expense instead of
 * failing.
 */
async function findExpense(merchant: string) {
  const all = new ExpensableCollection()
  await all.fetch({ data: { include_manual_drafts: true, include_grouped: true }, awaitForNetwork: true })
  return all.find(expensable => expensable.get('merchant_name') === merchant)?.id
}

const receipt = new LocalAttachment({ uri: 'data:image/png,a%20receipt', name: 'Second.png' })

test('a stored expense keeps its former project over a save, and loses what was emptied beside a receipt', async () => {
  await signInAs(sandbox.url, 'spender')
  const id = await findExpense('Café Comercial')
  const open = async () => workingCopyStore().open((await loadForm(id, 'Expense'))!)
  const copy = await open()
  const projects = copy.expensable.get('projects')
  expect(projects).toEqual([{ project_worker_id: expect.any(Number), subproject_id: 2 }])

  // 24 % of 1000 is 240, which makes the total of 1240 expected at the end. The date is midnight
  // at +02:00, still 3 May in UTC: the 4 May expected below shows that the day is kept as written.
  const tax = { id: 'new', base_amount: 1000, percentage: 24, amount: 240 }
  copy.edit({ taxes: [tax], description: 'Coffee', effective_on: '2026-05-04T00:00:00.000+02:00' })
  await copy.sender.saveDraft(new ExpensableCollection())
  const saved = await open()
  expect(saved.expensable.toJS()).toMatchObject({
    projects,
    taxes: [{ base_amount: 1000, percentage: 24 }],
    effective_on: '2026-05-04',
  })

  // Needs the save above: nameEmptied marks only fields that have a stored value. With a receipt
  // added, buildBody turns the taxes into [''] and the description into ''.
  saved.edit({ taxes: [], description: null })
  saved.files.add([receipt])
  await saved.sender.saveDraft(new ExpensableCollection())
  const emptied = await open()
  expect(emptied.expensable.toJS()).toMatchObject({ projects, taxes: [], description: null, amount: 1240 })
  expect(emptied.filesToShow.map(({ name }) => name)).toEqual(['Receipt.png', 'Second.png'])
})

test.each([
  ['the record', { path: '/expenses/expensables' }],
  ['the right to edit', { operation: 'GetExpensables' }],
])('without %s, a stored expense is not opened; without its projects it is', async (_name, missing) => {
  await signInAs(sandbox.url, 'spender')
  const id = await findExpense('Café Comercial')
  await control(sandbox.url, 'POST', '/next', { ...missing, status: 500 })
  await expect(loadForm(id, 'Expense')).rejects.toThrow()
  // loadProjects catches this failure and returns undefined, so loadStored leaves the record's own
  // projects in place.
  await control(sandbox.url, 'POST', '/next', { operation: 'GetProjectExpenseRecords', status: 500 })
  expect((await loadForm(id, 'Expense'))?.attributes.projects).toHaveLength(1)
})

test('two forms have an expense each; one that is reopened while it is saved goes on, a new one begins empty', async () => {
  await signInAs(sandbox.url, 'spender')
  const store = workingCopyStore()
  const openNew = async () => store.open((await loadForm(undefined, 'Expense'))!)
  const [below, above] = [await openNew(), await openNew()]
  below.edit({ amount: 500 })
  expect([store.get(below.key), store.get(above.key)]).toEqual([below, above])
  store.leave(above)
  expect([store.get(below.key), store.get(above.key)]).toEqual([below, undefined])

  const id = (await findExpense('Café Comercial'))!
  const copy = store.open((await loadForm(id, 'Expense'))!)
  copy.edit({ amount: 900 })
  // Not awaited yet, because the copy has to be left and reopened while the save is still under
  // way.
  const saving = copy.sender.saveDraft(new ExpensableCollection())
  store.leave(copy)
  expect([store.reopen(id), store.get(copy.key)]).toEqual([copy, copy])
  store.leave(copy)
  await saving
  expect(store.reopen(id)).toBeUndefined() // the platform has it by now
})
