/*
 * Checks how a record keeps its edits apart from what the platform last gave, and how saves,
 * refusals and deletions move values between the two. Saving and deleting run against a fake
 * platform, keyed by method and path, whose entries are answers or functions that compute one.
 * Records start from one shared set of attributes, which each constructor copies. Several tests
 * change the record while a request is under way, since an edit made then must survive the answer.
 */
import { hasSucceeded } from '@/data/http'

import { Collection } from './Collection'
import { Model } from './Model'
import { fakePlatform, refuse } from './testing/fakePlatform'

interface LeaveAttributes {
  id: number
  note: string | null
  days: number
  approved: boolean | null
}

class Leave extends Model<LeaveAttributes> {
  static urlRoot = '/leaves'
}

const stored: LeaveAttributes = { id: 5, note: 'Beach', days: 2, approved: null }

test('edits can be told from what the platform knows, and taken back', () => {
  const leave = new Leave(stored)
  expect(leave.hasChanges()).toBe(false)
  leave.set({ note: 'Mountains', days: 2 })
  expect(leave.hasChanges('note')).toBe(true)
  expect(leave.hasChanges('days')).toBe(false)
  expect(leave.changes).toEqual({ note: 'Mountains' })
  expect(leave.committedAttributes.note).toBe('Beach')
  // Since days was set to the 2 it already had, it never counted as touched, so fill may write 9
  // there. It skips the touched note, and changes leaves days out although it now differs from the
  // committed 2.
  leave.fill({ note: 'Forest', days: 9 }) // a form's own doing, which is no edit
  expect([leave.changes, leave.get('days')]).toEqual([{ note: 'Mountains' }, 9])
  leave.discardChanges()
  expect(leave.toJS()).toEqual(stored)
  leave.set({ note: null })
  leave.commitChanges()
  expect(leave.changes).toEqual({})
  expect(leave.has('note')).toBe(true)
  expect(new Leave().has('note')).toBe(false)
})

// Each row gives the record's attributes, the save options, the expected call and its body. The
// last one shows that patch has no effect without an id: everything is posted.
test.each([
  ['a new record', { note: 'Beach' }, {}, 'POST /leaves', { note: 'Beach', days: 1 }],
  ['a known one, with all attributes', stored, {}, 'PUT /leaves/5', { ...stored, days: 1 }],
  ['a part of a known one', stored, { patch: true }, 'PATCH /leaves/5', { days: 1 }],
  [
    'a new record, of which nothing is known yet',
    { note: 'Beach' },
    { patch: true },
    'POST /leaves',
    { note: 'Beach', days: 1 },
  ],
])('save sends %s', async (_, attributes, options, call, body) => {
  const { requests } = fakePlatform({ [call]: { ...stored, days: 1, approved: true } })
  const leave = new Leave(attributes)
  const answer = await leave.save({ days: 1 }, options)
  expect(requests).toEqual([{ call, body }])
  expect(hasSucceeded(answer)).toBe(true)
  // The approved value was never sent, so it can only come from the answer, which is laid over
  // what was sent.
  expect(leave.toJS()).toEqual({ ...stored, days: 1, approved: true })
  expect(leave.hasChanges()).toBe(false)
})

test('what is edited while a save is under way stays an edit', async () => {
  const leave = new Leave(stored)
  leave.set({ days: 3 })
  // This runs after save has noted the touched names. The note is touched later, so the answer's
  // "Beach" becomes the committed value but does not replace "Mountains".
  fakePlatform({
    'PUT /leaves/5': () => {
      leave.set({ note: 'Mountains' })
      return { ...stored, days: 3 }
    },
  })
  await leave.save()
  expect(leave.changes).toEqual({ note: 'Mountains' })
  expect(leave.get('days')).toBe(3)
})

test('once a record was saved twice at once, nothing in it is anybody’s edit any more', async () => {
  fakePlatform({ 'PATCH /leaves/5': ({ body }: { body?: object }) => ({ ...stored, ...body }) })
  const leave = new Leave(stored)
  // Each set marks days with a new object. The answer to the first save finds a different mark
  // than it started with and leaves 4 alone; the second finds its own and clears it.
  const saves = [3, 4].map(days => {
    leave.set({ days })
    return leave.save(leave.changes, { patch: true })
  })
  await Promise.all(saves)
  expect(leave.get('days')).toBe(4)
  // Following skips touched names, so 9 gets through only if no mark is left on days.
  leave.follow({ days: 9 }) // as somebody else has it by now
  expect(leave.get('days')).toBe(9)
})

test('a record shows what the later of two saves has brought, though the earlier one was lost', async () => {
  const answers = [() => refuse(500), ({ body }: { body?: object }) => body]
  fakePlatform({ 'PATCH /leaves/5': (asked: object) => answers.shift()?.(asked) })
  const leave = new Leave(stored)
  // Here days is passed to save without being set, so it is never touched and reaches the record
  // only through a successful answer.
  await Promise.allSettled([3, 4].map(days => leave.save({ days }, { patch: true })))
  expect([leave.get('days'), leave.changes]).toEqual([4, {}])
})

test.each([
  ['a refused save', refuse(422, { errors: { days: ['Too many'] } })],
  ['a save that is answered to an ended session', refuse(401, { error: 'Sign in first', approved: true })],
])('%s leaves the record and its edits as they were', async (_, refusal) => {
  fakePlatform({ 'PUT /leaves/5': refusal })
  const leave = new Leave(stored)
  leave.set({ note: 'Mountains' })
  // Some refusals reject and others resolve with an unsuccessful answer; the catch lets one check
  // cover both. The 99 is laid over a copy for sending, so the record keeps 2.
  const outcome = await leave.save({ days: 99 }).catch(() => undefined)
  expect(hasSucceeded(outcome)).toBe(false)
  expect(leave.toJS()).toEqual({ ...stored, note: 'Mountains' })
  expect(leave.changes).toEqual({ note: 'Mountains' })
})

test('an answer after the end of the waiting leaves the record and its edits as they were', async () => {
  fakePlatform({ 'PUT /leaves/5': { approved: true } })
  const leave = new Leave(stored)
  leave.set({ days: 9 })
  const patience = new AbortController()
  const save = leave.save({}, { signal: patience.signal })
  // The signal is checked before an answer is taken over, so neither the touched names nor the
  // values change.
  patience.abort()
  await save
  expect(leave.changes).toEqual({ days: 9 })
  expect(leave.get('approved')).toBeNull()
})

test('a deleted record leaves its collection once the platform has agreed', async () => {
  const { answers, requests } = fakePlatform({ 'DELETE /leaves/5': refuse(403, { errors: ['No'] }) })
  const leaves = new Collection<Leave>([new Leave(stored)])
  const leave = leaves.at(0)
  await expect(leave?.destroy({ data: { id: 5 } })).rejects.toEqual(['No'])
  // Unlike the 403, this refusal resolves, so destroy itself must check for success before it
  // removes the record.
  answers['DELETE /leaves/5'] = refuse(401)
  await leave?.destroy()
  expect(leaves.length).toBe(1)
  answers['DELETE /leaves/5'] = ''
  expect(hasSucceeded(await leave?.destroy())).toBe(true)
  expect(leaves.length).toBe(0)
  expect(requests[0]?.body).toEqual({ id: 5 })
})

test('a record lives where its class, its own rule or its collection says', async () => {
  class Currency extends Model<{ iso_code: string }> {
    static primaryKey = 'iso_code'
    override urlRoot() {
      return '/currencies'
    }
  }
  class Stats extends Collection {
    override url() {
      return '/allowance_stats'
    }
  }
  expect(new Currency({ iso_code: 'EUR' }).url()).toBe('/currencies/EUR')
  // The plain record has no urlRoot and falls back on the path of the collection that holds it.
  // The slashes in its id are kept as they are.
  expect(new Stats([{ id: '3/8/2024-01-01' }]).at(0)?.url()).toBe('/allowance_stats/3/8/2024-01-01')
  expect(() => new Model({ id: 1 }).url()).toThrow('has no path')
})
