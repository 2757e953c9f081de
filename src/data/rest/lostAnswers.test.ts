/*
 * Checks that a record is created once and keeps its edits when the platform's reply to a save is
 * lost, late or empty. `keepNotes` serves notes from memory, loses single replies on demand and
 * lists the calls in order; its handlers can be swapped in the middle of a test. The tests then
 * compare what the platform holds, which calls reached it and what the draft believes. Where
 * silence leads to repeated sending, they run on fake timers, which are taken back after each
 * test.
 */
import { HttpError, NETWORK_ERROR } from '@/data/http/HttpError'

import { Collection } from './Collection'
import { Model } from './Model'
import { fakePlatform, refuse } from './testing/fakePlatform'

interface NoteAttributes {
  id?: number
  text?: string
  mood?: string
  paper?: object
  created_at?: string
}

class Note extends Model<NoteAttributes> {
  static urlRoot = '/notes'

  protected override trace({ text }: NoteAttributes) {
    return { shown: { text } }
  }
}

class Notes extends Collection<Note> {
  override url() {
    return '/notes'
  }
  override model() {
    return Note
  }
}

/** A platform that keeps notes. Each answer in `lost` never reaches the phone. */
function keepNotes(kept: NoteAttributes[] = []) {
  const lost = new Set<string>()
  const lose = (call: string, answer: unknown) => {
    // `delete` is true only for a name that was in the set, so each entry loses one answer: after
    // `lost.add('POST')` the first POST fails and the second is answered.
    if (!lost.delete(call)) return answer
    throw new HttpError(NETWORK_ERROR, { method: 'POST', url: '/notes', session: 0 })
  }
  const { requests, answers } = fakePlatform({
    'GET /notes': () => lose('GET', [...kept]),
    'POST /notes': ({ body }: { body?: object }) => {
      const note = { ...body, id: kept.length + 1, created_at: new Date().toISOString() }
      // The note is kept before its answer can be lost, which is the case under test: the record
      // exists, and the phone doesn't know it.
      kept.push(note)
      return lose('POST', note)
    },
  })
  return { kept, lost, answers, requests, calls: () => requests.map(({ call }) => call) }
}

afterEach(() => jest.useRealTimers())

test('a record whose answer was lost is found, and created once', async () => {
  const platform = keepNotes()
  platform.lost.add('POST')
  const note = new Note({ text: 'Thanks' })
  await note.save()
  expect([note.id, platform.kept.length]).toEqual([1, 1])
})

test('a record that the platform has made without a word has its id all the same', async () => {
  const platform = keepNotes()
  const create = platform.answers['POST /notes'] as (asked: object) => unknown
  // The note is made, but '' holds no record for `recordsOf`, so the id can only come from the
  // list.
  platform.answers['POST /notes'] = (asked: object) => (create(asked), '')
  const note = new Note({ text: 'Thanks' })
  expect([await note.save(), note.id]).toMatchObject([{ id: 1 }, 1])
})

test.each(['', {}])(
  'an answer of %j that has made nothing is a failure; the next save looks, and sends again',
  async answer => {
    const platform = keepNotes()
    const create = platform.answers['POST /notes']
    platform.answers['POST /notes'] = answer
    const note = new Note({ text: 'Thanks' })
    await expect(note.save()).rejects.toThrow()
    platform.answers['POST /notes'] = create
    await note.save()
    expect([note.id, platform.kept.length]).toEqual([1, 1])
  },
)

test('while nobody can tell, it fails; the next save finds it, and brings what was edited since', async () => {
  const platform = keepNotes()
  platform.lost.add('POST').add('GET')
  const note = new Note({ text: 'Thanks' })
  await expect(note.save()).rejects.toThrow(NETWORK_ERROR)

  platform.answers['PUT /notes/1'] = ({ body }: { body?: object }) => body
  // The edit comes between the two saves. The note is still found, because the search goes by the
  // text that was sent, 'Thanks'; the PUT then brings 'Thanks a lot'.
  note.set({ text: 'Thanks a lot' })
  await note.save()
  expect(platform.kept).toHaveLength(1)
  expect(platform.calls()).toEqual(['POST /notes', 'GET /notes', 'GET /notes', 'PUT /notes/1'])
  expect(note.toJS()).toMatchObject({ id: 1, text: 'Thanks a lot' })
})

test('the next new record is another one, whatever became of the first', async () => {
  const platform = keepNotes()
  platform.lost.add('POST').add('GET')
  await expect(new Note({ text: 'Hello' }).save()).rejects.toThrow(NETWORK_ERROR)
  await new Note({ text: 'Goodbye' }).save()
  expect(platform.kept.map(({ text }) => text)).toEqual(['Hello', 'Goodbye'])
})

test('a save waits for the creation under way, and brings what was edited since', async () => {
  const platform = keepNotes()
  const create = platform.answers['POST /notes'] as (asked: object) => unknown
  let answer = () => {}
  const late = new Promise<void>(resolve => (answer = resolve))
  platform.answers['POST /notes'] = (asked: object) => late.then(() => create(asked))
  platform.answers['PUT /notes/1'] = ({ body }: { body?: object }) => body

  const [note, fromNewForm] = [new Note({ text: 'Thanks' }), new Note({ text: 'Thanks' })]
  const saves = [note.save(), note.save(), fromNewForm.save()]
  note.set({ text: 'Thanks a lot' })
  saves.push(note.save())
  answer()
  await Promise.all(saves)
  // Four saves come to two calls: the equal note from a new form shares the one POST and gets id
  // 1, and the edit made meanwhile goes up in a single PUT.
  expect(platform.calls()).toEqual(['POST /notes', 'PUT /notes/1'])
  expect([note.get('text'), note.hasChanges(), fromNewForm.id]).toEqual(['Thanks a lot', false, 1])
})

const paperAt = (uri: string, size?: number) => ({ uri, name: 'a.pdf', type: 'application/pdf', size })

/** As long as it takes until somebody hears that a change was lost. */
async function afterLastTry(save: Promise<unknown>) {
  // The expectation is attached before the clock moves; a save that rejects while the timers run
  // would otherwise have no handler yet.
  const end = expect(save).rejects.toMatchObject({ status: 504 })
  await jest.advanceTimersByTimeAsync(20_000)
  await end
}

test('a change is sent again after silence; one with a file is not', async () => {
  jest.useFakeTimers()
  const platform = keepNotes()
  const note = new Note({ id: 1, text: 'Thanks' })
  platform.answers['PATCH /notes/1'] = refuse(504)
  await afterLastTry(note.save({ text: 'Sorry' }, { patch: true }))
  const tries = platform.calls().length
  expect(tries).toBeGreaterThan(1)
  await afterLastTry(note.save({ paper: paperAt('file:///a.pdf') }, { patch: true }))
  expect(platform.calls()).toHaveLength(tries + 1)
})

// Both picks share name and type and differ in `uri`, so that can't decide. Sizes 7 and 7 make one
// POST, 7 and 8 make two; two unknown sizes are not taken as equal, and make two.
test.each<[string, first: object, again: object, made: number]>([
  ['by its name and size', paperAt('file:///1/a.pdf', 7), paperAt('file:///2/a.pdf', 7), 1],
  ['as another one, by its size', paperAt('file:///1/a.pdf', 7), paperAt('file:///2/a.pdf', 8), 2],
  ['as another one, where nobody knows its size', paperAt('file:///1/a.pdf'), paperAt('file:///2/a.pdf'), 2],
])('a file that is picked again while it goes up is known %s', async (_, first, again, made) => {
  const platform = keepNotes()
  const create = platform.answers['POST /notes'] as (asked: object) => unknown
  let answer = () => {}
  const late = new Promise<void>(resolve => (answer = resolve))
  platform.answers['POST /notes'] = (asked: object) => late.then(() => create(asked))
  const uploads = [first, again].map(paper => new Note({ text: 'Certificate', paper }).save())
  answer()
  await Promise.all(uploads)
  expect(platform.calls()).toEqual(Array(made).fill('POST /notes'))
})

test('a record that was found is renamed, and its file doesn’t go up again', async () => {
  const platform = keepNotes()
  platform.lost.add('POST').add('GET')
  const note = new Note({ text: 'Certificate', paper: paperAt('file:///1/a.pdf') })
  await expect(note.save()).rejects.toThrow(NETWORK_ERROR)
  platform.answers['PATCH /notes/1'] = ({ body }: { body?: object }) => body
  // With the same `uri` and a new name, the paper counts as the one already sent, so the PATCH
  // carries the text alone.
  note.set({ text: 'Sick note', paper: { ...paperAt('file:///1/a.pdf'), name: 'Sick note.pdf' } })
  await note.save({}, { patch: true })
  expect(platform.requests.at(-1)).toEqual({ call: 'PATCH /notes/1', body: { text: 'Sick note' } })
})

test('an empty text that the platform keeps as none is the same', async () => {
  const platform = keepNotes()
  platform.lost.add('POST')
  const create = platform.answers['POST /notes'] as (asked: object) => unknown
  // `text: null` comes after the spread and replaces the '' that was sent. The finder reads both
  // as '' through `??`, so the note is recognised.
  platform.answers['POST /notes'] = ({ body }: { body?: object }) => create({ body: { ...body, text: null } })
  const note = new Note({ text: '', mood: 'fine' })
  await note.save()
  expect([note.id, platform.kept.length]).toEqual([1, 1])
})

/** The platform does what it is asked, and its answers are lost as long as `isSilent`. Somebody else writes there, too. */
function keepOneNote(note: NoteAttributes) {
  const line = { isSilent: true }
  const { requests } = fakePlatform({
    'PATCH /notes/1': ({ body }: { body?: object }) => {
      // The change is stored even when the answer is refused, so what the draft has heard and what
      // the platform holds differ from here on.
      Object.assign(note, body)
      return line.isSilent ? refuse(504) : { ...note }
    },
  })
  return { line, requests }
}

// The columns are the edit after the lost save, what somebody else writes meanwhile, and what both
// sides hold in the end. In the second case the text becomes 'Sorry' unheard, then 'Hi' by another
// hand, and the last PATCH makes it 'Thanks' again.
test.each<[string, NoteAttributes, NoteAttributes, NoteAttributes]>([
  ['put back', { text: 'Thanks' }, {}, { text: 'Thanks', mood: 'bad' }],
  [
    'put back over what somebody else has written',
    { text: 'Thanks' },
    { text: 'Hi' },
    { text: 'Thanks', mood: 'bad' },
  ],
  ['left alone', {}, { mood: 'fine' }, { text: 'Sorry', mood: 'fine' }],
])('what was saved unheard and then %s is how the form has it', async (_case, edit, others, stored) => {
  jest.useFakeTimers()
  const note = { id: 1, text: 'Thanks', mood: 'bad' }
  const { line, requests } = keepOneNote(note)
  const draft = new Note({ ...note })
  draft.set({ text: 'Sorry' })
  await afterLastTry(draft.save(draft.changes, { patch: true }))
  const tries = requests.length

  Object.assign(note, others)
  draft.set(edit)
  line.isSilent = false
  // Even 'Thanks', the value from before, is still a change: the platform may hold 'Sorry', so
  // being equal to the old value proves nothing.
  expect(draft.hasChanges('text')).toBe(true)
  await draft.save(draft.changes, { patch: true })
  expect(note).toMatchObject(stored)
  expect([draft.toJS(), draft.changes]).toEqual([{ id: 1, ...stored }, {}])

  await draft.save({ id: 1, ...draft.changes }, { patch: true })
  expect(requests).toHaveLength(tries + 1) // nothing is left to be sent
})

test('what was put back without having been sent is no change', async () => {
  jest.useFakeTimers()
  keepOneNote({ id: 1 })
  const draft = new Note({ id: 1, text: 'Thanks', mood: 'bad' })
  draft.set({ text: 'Sorry', mood: 'fine' })
  // Only `text` is in the request. Put back, it still counts as a change, since the platform may
  // have taken 'Sorry'; `mood` never left the phone, so its old value settles it.
  await afterLastTry(draft.save({ text: 'Sorry' }, { patch: true }))
  draft.set({ text: 'Thanks', mood: 'bad' })
  expect([draft.hasChanges('text'), draft.hasChanges('mood')]).toEqual([true, false])
})

test('an equal record is not taken for it, be it from before or another one that was just created', async () => {
  const undated = { id: 1, text: 'Thanks' }
  keepNotes([undated]).answers['POST /notes'] = refuse(500)
  const draft = new Note({ text: 'Thanks' }, new Notes([undated]))
  await expect(draft.save()).rejects.toMatchObject({ status: 500 })

  const old = { id: 1, text: 'Thanks', created_at: '2020-01-01T00:00:00Z' }
  const stamped = { id: 1, text: 'Thanks', ar_created_at: 1577836800 }
  const cases: [Notes, NoteAttributes][] = [
    [new Notes([old]), old],
    [new Notes(), old],
    [new Notes(), stamped],
  ]
  // In the first case the id is known beforehand. In the other two it isn't, and the old date
  // rules the note out, given as a text or as seconds, which `createdAt` multiplies by 1000.
  for (const [notes, known] of cases) {
    const platform = keepNotes([known])
    platform.answers['POST /notes'] = refuse(500)
    await expect(notes.create({ text: 'Thanks' })).rejects.toMatchObject({ status: 500 })
  }

  const platform = keepNotes()
  // This equal note is only moments old, but its id belongs to the first draft; the second must
  // fail and not take it over.
  await new Note({ text: 'Thanks' }).save()
  platform.answers['POST /notes'] = refuse(500)
  await expect(new Note({ text: 'Thanks' }).save()).rejects.toMatchObject({ status: 500 })
})

test('a list that was asked for before a change is asked for again before anybody sees it', async () => {
  const platform = keepNotes([{ id: 1, text: 'Old' }])
  let answer = () => {}
  const first = new Promise<void>(resolve => (answer = resolve))
  const before = [...platform.kept]
  platform.answers['GET /notes'] = async () => {
    // The first request puts a live handler in its own place, then answers with the list from
    // before the change, which holds id 1 alone. The creation of note 2 makes that outdated, so
    // `askCurrent` asks again and gets both.
    platform.answers['GET /notes'] = () => [...platform.kept]
    await first
    return before
  }
  const notes = new Notes()
  const listed = notes.fetch()
  await notes.create({ text: 'New' })
  answer()
  await listed
  expect(notes.models.map(({ id }) => id)).toEqual([1, 2])
})
