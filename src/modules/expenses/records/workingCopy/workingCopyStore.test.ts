/*
 * Holds the platform's answer back by hand, to see how the store lists a new expense before and
 * after its signing ends.
 */
import { fakePlatform } from '@/data/rest/testing/fakePlatform'
import { Expensable } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'

import { buildExpensable } from '../form/buildExpensable'
import { factsWith } from '../testing/formFacts'
import { WorkingCopyStore } from './workingCopyStore'

test('a receipt that is still being signed is listed in its group alone, also where the platform lists it already', async () => {
  const receipt = new LocalAttachment({ uri: 'file:///new.png', name: 'New.png', type: 'image/png' })
  // Becomes the pending request's resolve; until the route is called, it does nothing.
  let answer = (_document: object) => {}
  fakePlatform({
    'POST /expenses/signed_documents': () => new Promise<object>(resolve => (answer = resolve)),
  })
  const store = new WorkingCopyStore()
  const copy = store.open({ attributes: buildExpensable().toJS(), facts: factsWith() })
  const signing = copy.sender.sign([receipt], 'aeat', 7)
  store.leave(copy)
  expect(store.listWithNew([], 7)).toEqual([copy.expensable])
  expect(store.isUnderWayInto(7)).toBe(true)
  // Without a group, undefined is compared with 7, so the copy stays out.
  expect(store.listWithNew([])).toEqual([])

  // The shared token, not the id, marks this as the same expense.
  const stored = [new Expensable({ id: 9, access_token: copy.accessToken })]
  expect(store.listWithNew(stored, 7)).toEqual([copy.expensable])

  answer({ id: 5 })
  await signing
  expect(store.listWithNew(stored, 7)).toEqual(stored)
})
