/*
 * Runs useDraft through rendered hooks to pin down when a draft outlives its form. The helpers
 * open a form, write into it and unmount it either with the line lost, which keeps the draft, or
 * with the line up, which lets it go. What is kept sits in a singleton outside the hook, so the
 * order of opening, losing and reading decides what each later form finds.
 */
import { act, renderHook } from '@testing-library/react-native'

import { networkErrorStore } from '@/core/network'
import { resetAllSingletonCollections } from '@/core/state'

import { useDraftState } from './draftStates'
import { Model } from './Model'
import { useDraft } from './useDraft'

class Entry extends Model<{
  id?: number
  clock_in?: string
  clock_out?: string
  observations?: string | null
}> {}

const known = { id: 7, clock_in: '09:00', clock_out: '13:00', observations: null }

const openForm = (attributes: object, name = 'shift') =>
  renderHook(() => {
    const draft = useDraft(name, () => new Entry(attributes))
    const [project, setProject] = useDraftState<unknown>(draft, 'project', undefined)
    return { draft, project, setProject }
  })

type OpenForm = Awaited<ReturnType<typeof openForm>>

/** Takes screens away, the last one first. */
async function loseLine(...forms: OpenForm[]) {
  // The line must be down before the forms unmount: useDraft decides in its cleanup whether to
  // keep the draft. Bringing it back afterwards lets the waiting settleOnceBack go on.
  await act(async () => networkErrorStore().setConnected(false))
  for (const form of forms) await form.unmount()
  await act(async () => networkErrorStore().setConnected(true))
}

/**
 * Reading uses a kept draft up: mounting takes it off the list, and unmounting with the line up
 * does not put it back.
 */
async function read(attributes: object, name?: string) {
  const { result, unmount } = await openForm(attributes, name)
  await unmount()
  return { ...result.current.draft.toJS(), project: result.current.project }
}

/** Opens a form, writes into it and loses the line. */
async function write(
  attributes: object,
  change: object,
  { name = 'shift', project = 'Atlas' as unknown } = {},
) {
  const form = await openForm(attributes, name)
  form.result.current.draft.set(change)
  await act(async () => form.result.current.setProject(project))
  await loseLine(form)
  return form.result.current.draft
}

afterEach(resetAllSingletonCollections)

test('a lost line takes the form away, but not what was written into it', async () => {
  const draft = await write(known, { clock_in: '08:30' })
  // Meanwhile somebody else has put the end right.
  const now = { ...known, clock_out: '14:00' }
  const form = await openForm(now)
  expect(form.result.current.draft).toBe(draft)
  // The restored draft took the new end, 14:00, through resume, while the edited start stayed a
  // change.
  expect(draft.changes).toEqual({ clock_in: '08:30' })
  await form.unmount()
  expect(await read(now)).toEqual({ ...now, project: undefined })

  // A new record that was written in is not resumed with fresh values, so its end stays 16:00 and
  // does not become 18:00.
  await write({ clock_in: '16:00', clock_out: '16:00' }, { clock_in: '15:00' })
  expect(await read({ clock_in: '18:00', clock_out: '18:00' })).toEqual({
    clock_in: '15:00',
    clock_out: '16:00',
    project: 'Atlas',
  })
})

test('each form and record finds its own, whatever else is opened and written meanwhile', async () => {
  await write(known, { clock_in: '08:30' })
  await write({ ...known, id: 8 }, { clock_in: '07:00' }, { project: 'Borealis' })
  await write({}, { observations: 'forgot' }, { name: 'leave' })
  // Drafts are matched by name and id, so id 9 gets a fresh one and those of 7 and 8 go on
  // waiting.
  expect(await read({ id: 9 })).toEqual({ id: 9, project: undefined })
  expect(await read(known)).toMatchObject({ clock_in: '08:30', project: 'Atlas' })
  expect(await read({ ...known, id: 8 })).toMatchObject({ clock_in: '07:00', project: 'Borealis' })
  expect(await read({}, 'leave')).toMatchObject({ observations: 'forgot' })
})

test('of two open forms for something new, the one that was written in comes back', async () => {
  const written = await openForm({ clock_in: '09:00' })
  const untouched = await openForm({ clock_in: '09:00' })
  written.result.current.draft.set({ clock_in: '08:30' })
  // The untouched form is kept last, so taking simply the latest would return the wrong one.
  await loseLine(written, untouched)
  expect(await read({ clock_in: '10:00' })).toMatchObject({ clock_in: '08:30' })
  // The written draft is used up by now. The untouched one that remains takes over the fresh
  // 10:00.
  expect(await read({ clock_in: '10:00' })).toMatchObject({ clock_in: '10:00' })
})

test('what was left or saved does not come back, also where only a state was chosen', async () => {
  const left = await openForm(known)
  left.result.current.draft.set({ clock_in: '08:30' })
  await left.unmount()
  expect(await read(known)).toEqual({ ...known, project: undefined })

  // No attribute changes here; only the project state makes this draft count as written, until
  // commitChanges.
  const saved = await write({ clock_in: '09:00' }, {})
  saved.commitChanges()
  const form = await openForm({ clock_in: '10:00' })
  expect(form.result.current.draft).not.toBe(saved)
  expect(form.result.current.project).toBeUndefined()
})

test('a file that was to go up after its record waits for whoever opens that', async () => {
  const file = new Entry({})
  const draft = await write({}, { clock_in: '08:30' }, { project: [file] })
  // The id is compared at lookup, not when the draft was kept, so from here on it belongs to
  // record 7 and no longer to a new one.
  draft.receive({ id: 7 })
  // A saved draft is dropped unless something in it is still to be saved; here that is the file in
  // the project state.
  draft.commitChanges()
  expect(await read(known)).toMatchObject({ ...known, project: [file] })
  expect(await read({})).toEqual({ project: undefined })
})

test('the next person on the phone finds nothing', async () => {
  await write(known, { clock_in: '08:30' })
  await resetAllSingletonCollections()
  expect(await read(known)).toEqual({ ...known, project: undefined })
})
