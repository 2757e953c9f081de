import { act, renderHook } from '@testing-library/react-native'

import { networkErrorStore } from '@/core/network'
import { resetAllSingletonCollections } from '@/core/state'

import { Model } from './Model'
import { useDraft } from './useDraft'

class Entry extends Model<{
  id?: number
  clock_in?: string
  clock_out?: string
  observations?: string | null
}> {}

const known = { id: 7, clock_in: '09:00', clock_out: '13:00', observations: null }

/** Opens a form, lets somebody write into it, and takes it away. */
async function write(
  attributes: object,
  { change = { clock_in: '08:30' }, isLineLost = true, isSaved = false, name = 'shift' } = {},
) {
  const { result, unmount } = await renderHook(() => useDraft(name, () => new Entry(attributes)))
  result.current.set(change)
  await act(async () => networkErrorStore().setConnected(!isLineLost))
  await unmount()
  await act(async () => networkErrorStore().setConnected(true))
  if (isSaved) result.current.commitChanges()
}

const open = async (attributes: object) => {
  const { result, unmount } = await renderHook(() => useDraft('shift', () => new Entry(attributes)))
  await unmount()
  return result.current.toJS()
}

test('a lost line takes the form away, but not what was written into it', async () => {
  await write(known)
  // Meanwhile somebody else has put the end right.
  const now = { ...known, clock_out: '14:00' }
  expect(await open(now)).toEqual({ ...now, clock_in: '08:30' })
  expect(await open(now)).toEqual(now)

  await write({ clock_in: '16:00', clock_out: '16:00' }, { change: { clock_in: '15:00' } })
  expect(await open({ clock_in: '18:00', clock_out: '18:00' })).toEqual({
    clock_in: '15:00',
    clock_out: '16:00',
  })
})

test.each([
  ['was left', { isLineLost: false }],
  ['was saved after all', { isSaved: true }],
  ['belongs to another day', { name: 'another' }],
])('what %s does not come back', async (_case, options) => {
  await write(known, options)
  expect(await open(known)).toEqual(known)
})

test('the next person on the phone finds nothing', async () => {
  await write(known)
  await resetAllSingletonCollections()
  expect(await open(known)).toEqual(known)
})
