import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'

import { buildExpensable } from '../form/buildExpensable'
import type { FormFacts } from './loadForm'
import { WorkingCopy } from './WorkingCopy'

const field = (identifier: string, fieldType: string, options: object[] = []) => ({
  id: 1,
  resourceType: 'Expense',
  identifier,
  fieldType,
  options: JSON.stringify(options),
  enabled: true,
  mandatory: false,
  editableEnabled: true,
  editableMandatory: true,
  editableOptions: true,
})

const facts: FormFacts = {
  customizationFields: [field('taxes', 'tax_type'), field('description', 'text')],
  signedDocumentsTerms: [],
  hasReportOnBehalfFeature: false,
  canUseSpendingPolicies: false,
  isEditAllowed: false,
  expensableProjects: [],
}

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
const lose = () => {
  throw new Error('Network Error')
}

test('a refused save takes nothing away; the next one sends the same, with its taxes as fractions', async () => {
  const { answers, requests } = fakePlatform({ [update]: refuse(422, { errors: { amount: ['is wrong'] } }) })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection([stored])
  copy.edit({ description: 'Dinner' })
  copy.addFiles([receipt])
  const before = copy.expensable.toJS()

  await expect(copy.saveDraft(shared)).rejects.toEqual({ amount: ['is wrong'] })
  expect(copy.expensable.toJS()).toEqual(before)
  expect(copy.filesToShow.map(({ name }) => name)).toEqual(['Old.png', 'New.png'])
  expect(shared.at(0)?.get('description')).toBe('Lunch')

  answers[update] = { ...stored, description: 'Dinner' }
  expect(await copy.saveDraft(shared)).toBe(true)
  expect(requests.map(({ body }) => body)).toMatchObject([
    { description: 'Dinner', taxes: [{ percentage: 0.21 }], files: [{ name: 'New.png' }] },
    { description: 'Dinner', taxes: [{ percentage: 0.21 }], files: [{ name: 'New.png' }] },
  ])
  expect(copy.files).toEqual([])
  copy.edit({ description: 'Breakfast' })
  expect(shared.at(0)?.get('description')).toBe('Dinner')
})

test('an expense that was made although its answer was lost is not made again', async () => {
  const { answers, requests } = fakePlatform({ [create]: lose })
  const copy = new WorkingCopy(buildExpensable().toJS(), facts)
  const shared = new ExpensableCollection()
  copy.edit({ amount: 500 })
  copy.addFiles([receipt])
  await expect(copy.saveDraft(shared)).rejects.toThrow()

  const made = { id: 9, resource_type: 'Expense', status: 'draft', amount: 500, files: [] }
  answers[list] = [
    { ...made, id: 8 },
    { ...made, access_token: copy.accessToken },
  ]
  answers['PUT /expenses/expensables/9'] = { ...made, amount: 600 }
  copy.edit({ amount: 600 })
  await copy.saveDraft(shared)
  expect(requests.map(({ call }) => call)).toEqual([create, list, 'PUT /expenses/expensables/9'])
  expect(requests[2]?.body).toMatchObject({ amount: 600, files: [] })
  expect(shared.toJS()).toMatchObject([{ id: 9, amount: 600 }])
})

test('an approval that was asked for in vain is asked for again, one that has arrived is not', async () => {
  const { answers, requests } = fakePlatform({
    'POST /expenses/expensables/ready_to_review': lose,
    [list]: [stored],
  })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection()
  await expect(copy.sendForApproval(shared)).rejects.toThrow()
  await expect(copy.sendForApproval(shared)).rejects.toThrow()
  answers[list] = [{ ...stored, status: 'pending' }]
  expect(await copy.sendForApproval(shared)).toBe(true)
  expect(requests.filter(({ call }) => call !== list)).toHaveLength(2)
  expect(shared.at(0)?.isPending).toBe(true)
})

test('what is typed while a save is on its way stays unsaved; a second press sends nothing', async () => {
  let answer = (_body: unknown) => {}
  fakePlatform({ [update]: () => new Promise(resolve => (answer = resolve)) })
  const copy = new WorkingCopy(stored, facts)
  const shared = new ExpensableCollection([stored])
  copy.edit({ amount: 900, description: 'Dinner' })
  const saving = copy.saveDraft(shared)
  expect(await copy.saveDraft(shared)).toBe(false)
  copy.edit({ description: 'Dinner for two' })
  await Promise.resolve()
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

test('with a receipt, what was emptied goes as an empty part: a form holds no null', async () => {
  const { requests } = fakePlatform({ [update]: stored })
  const copy = new WorkingCopy(stored, facts)
  copy.edit({ description: null, taxes: [], reference: null })
  copy.addFiles([receipt])
  await copy.saveDraft(new ExpensableCollection())
  expect(requests[0]?.body).toMatchObject({ description: '', taxes: [''], reference: null })
})
