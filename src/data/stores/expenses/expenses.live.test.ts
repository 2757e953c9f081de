/*
 * Runs expenses and signed documents against a sandbox of the platform, signed in as an employee.
 * The first test takes one expense from draft to pending and then into refusals, and compares the
 * store with what the platform lists. Both tests share the sandbox and its session.
 */
import { DateTime } from 'luxon'

import { createSandbox, type Sandbox } from '~/sandbox'

import { LocalAttachment } from '../files'
import { employeeStore } from '../people'
import { signInAs } from '../testing/signIn'

import { Expensable, expensableStore, SignedDocument } from '.'

jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

let sandbox: Sandbox
// Port 0 lets the system pick a free port, which is why the address is taken from the sandbox
// afterwards.
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'employee')
})
afterAll(() => sandbox.close())

/**
 * The address holds the file's content itself, the text "a receipt", so the first test can compare
 * what comes back after the upload.
 */
const receipt = new LocalAttachment({
  uri: 'data:image/png,a%20receipt',
  name: 'Receipt.png',
}).toUploadFormat()

/** The signed-in person's expenses of the last days, as the platform lists them. */
async function fetchAll() {
  const ids = [employeeStore().currentId]
  const now = DateTime.now()
  await expensableStore().fetch({
    data: {
      from: now.minus({ days: 10 }).toISO(),
      to: now.plus({ days: 1 }).toISO(),
      employee_ids: ids,
      reporter_ids: ids,
      include_manual_drafts: true,
      include_attachments: false,
    },
  })
  return expensableStore().toJS()
}

test('an expense is drafted with its receipt and handed in; from then on refusals leave it as it is', async () => {
  const before = await fetchAll()
  const expensable = new Expensable({
    amount: 1250,
    currency: 'EUR',
    category: 'meals',
    merchant_name: 'Casa Lucrecia',
    effective_on: DateTime.now().toISODate(),
    creation_type: 'manual',
    files: [receipt],
  })
  await expensable.save()
  // The test goes on reading this instance after the list is fetched again, so it has to be the
  // one that the store holds.
  expensableStore().add(expensable)
  expect(expensable.isDraft).toBe(true)
  expect(expensable.files).toMatchObject([{ name: 'Receipt.png', isImage: true }])
  expect(await (await fetch(expensable.files[0]?.resource ?? '')).text()).toBe('a receipt')

  await expensableStore().rpc('ready_to_review', { id: expensable.id })
  await fetchAll()
  expect(expensable.isPending).toBe(true)

  const held = expensableStore().toJS()
  await expect(expensable.save({ amount: 99 })).rejects.toMatchObject({ status: 403 })
  await expect(expensable.destroy({ data: { id: expensable.id } })).rejects.toMatchObject({ status: 403 })
  // The refused calls must leave the local records alone; the next line asks the platform for the
  // same.
  expect(expensableStore().toJS()).toEqual(held)
  expect(await fetchAll()).toEqual(held)
  // Counted from the list at the start, so expenses that the sandbox has already don't matter.
  expect(held).toHaveLength(before.length + 1)
})

test('receipts are signed into one document', async () => {
  const document = new SignedDocument({ images: [receipt], signed_for_organization: 'aeat' })
  await document.save()
  expect(document.isNew).toBe(false)
  expect(document.file).toMatchObject({ isLocal: false, name: 'Signed document.pdf' })
})
