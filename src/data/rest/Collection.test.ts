/*
 * Pins down how a collection merges what fetches, creations and plain adds bring into the records
 * it already holds. Tests that need the platform first set up canned answers by method and path,
 * then act on a collection and read back its content, and often the requests that were sent. A
 * record is recognised by its id, or by another attribute that the collection names, and the three
 * sample records below are shared as starting content and as answers.
 */
import { autorun } from 'mobx'

import { hasSucceeded } from '@/data/http'

import { Collection } from './Collection'
import { Model } from './Model'
import { fakePlatform, refuse } from './testing/fakePlatform'

interface TaskAttributes {
  id: number
  name: string
  team_id: number | null
}

class Task extends Model<TaskAttributes> {
  get name() {
    return this.get('name')
  }
}

class Tasks extends Collection<Task> {
  /**
   * Only `team_id` is indexed, so a search by `name` has to work without an index.
   */
  override readonly indexes = ['team_id']
  override url() {
    return '/tasks'
  }
  override model() {
    return Task
  }
}

/**
 * Sweep and Sell share team 7 while Bake is in team 8, which lets the tests tell a removal or a
 * search by team from one that takes in everything.
 */
const sweep = { id: 1, name: 'Sweep', team_id: 7 }
const bake = { id: 2, name: 'Bake', team_id: 8 }
const sell = { id: 3, name: 'Sell', team_id: 7 }
const names = (tasks: Tasks) => tasks.models.map(task => task.name)

describe('fetch', () => {
  // Each row starts with Sweep and Bake and receives Sell and a renamed Sweep. By default Bake
  // goes, as the answer lacks it, and the answer's order is taken over. With a test as `remove`,
  // only records that pass it may go, so Bake of team 8 stays although it wasn't in the answer for
  // team 7.
  test.each([
    ['the answer becomes the content', {}, ['Sell', 'Sweep better']],
    ['without adding', { add: false }, ['Sweep better']],
    ['without changing', { change: false }, ['Sell', 'Sweep']],
    ['without removing', { remove: false }, ['Sweep better', 'Bake', 'Sell']],
    [
      'asked for one team',
      { remove: (task: Task) => task.get('team_id') === 7 },
      ['Bake', 'Sell', 'Sweep better'],
    ],
  ])('%s', async (_, options, expected) => {
    const { requests } = fakePlatform({ 'GET /tasks': [sell, { ...sweep, name: 'Sweep better' }] })
    const tasks = new Tasks([sweep, bake])
    const held = tasks.get(1)

    await tasks.fetch({ data: { team_id: 7 }, ...options })

    expect(names(tasks)).toEqual(expected)
    // The record object survives the fetch and is changed in place, so whoever holds it sees the
    // new name.
    expect(tasks.get(1)).toBe(held)
    // Only `data` travels as the query; the merge options stay on the device.
    expect(requests).toEqual([{ call: 'GET /tasks', query: { team_id: 7 } }])
  })

  test('a single object is one record, an empty one is none', async () => {
    const { answers } = fakePlatform({ 'GET /tasks': sell })
    const tasks = new Tasks([sweep])
    await tasks.fetch()
    expect(names(tasks)).toEqual(['Sell'])
    // The empty object counts as an answer without records, so Sell is removed rather than joined
    // by a record without an id.
    answers['GET /tasks'] = {}
    await tasks.fetch()
    expect(tasks.isEmpty).toBe(true)
  })

  test('an ended session brings no records and changes none', async () => {
    fakePlatform({ 'GET /tasks': refuse(401, { error: 'Sign in first' }) })
    const tasks = new Tasks([sweep])
    const answer = await tasks.fetch()
    // A 401 resolves with the platform's body instead of rejecting, so callers have to ask
    // `hasSucceeded` before they use the answer.
    expect(answer).toEqual({ error: 'Sign in first' })
    expect(hasSucceeded(answer)).toBe(false)
    expect(names(tasks)).toEqual(['Sweep'])
  })

  test('a refusal is what the platform says about it', async () => {
    const { answers } = fakePlatform({ 'GET /tasks': refuse(422, { errors: ['No such team'] }) })
    // The rejection is the bare list of messages, not an Error; where the platform gave no words,
    // as with the 500 below, an Error with the status comes instead.
    await expect(new Tasks().fetch()).rejects.toEqual(['No such team'])
    answers['GET /tasks'] = refuse(500)
    await expect(new Tasks().fetch()).rejects.toThrow('Request failed with status 500')
  })
})

describe('create', () => {
  test('an optimistic record shows at once and takes over what the platform made of it', async () => {
    let answer = (_: object) => {}
    const { requests } = fakePlatform({ 'POST /tasks': () => new Promise(resolve => (answer = resolve)) })
    const tasks = new Tasks([sweep])

    const created = tasks.create({ name: 'bake' }, { optimistic: true })
    expect(names(tasks)).toEqual(['Sweep', 'bake'])
    // By the next tick the request has reached the handler, which puts the real resolver into
    // `answer`. Calling the placeholder instead would leave the creation waiting for ever.
    await new Promise(process.nextTick)
    answer(bake)
    await created

    // The record had no id when it was added; it is now found under the platform's id 2, with the
    // platform's spelling of the name.
    expect(tasks.get(2)?.toJS()).toEqual(bake)
    expect(names(tasks)).toEqual(['Sweep', 'Bake'])
    expect(requests).toEqual([{ call: 'POST /tasks', body: { name: 'bake' } }])
  })

  test('a list that arrives meanwhile does not double the record', async () => {
    const tasks = new Tasks()
    fakePlatform({
      'GET /tasks': [sweep, bake],
      'POST /tasks': async () => {
        // The list brings Bake with id 2 while the optimistic record still waits for its own id,
        // so the creation's answer then names a record that is already there.
        await tasks.fetch()
        return bake
      },
    })
    await tasks.create({ name: 'bake' }, { optimistic: true })
    expect(names(tasks)).toEqual(['Sweep', 'Bake'])
  })

  test.each([
    ['refused', refuse(422, { errors: ['Name is taken'] })],
    ['answered to an ended session', refuse(401)],
  ])('a record whose creation is %s goes again', async (_, refusal) => {
    fakePlatform({ 'POST /tasks': refusal })
    const tasks = new Tasks([sweep])
    const created = tasks.create({ name: 'Bake' }, { optimistic: true })
    // Checked before the answer is awaited: the optimistic record is there as soon as `create`
    // returns.
    expect(tasks.length).toBe(2)
    // Only the 422 rejects and gets to this check; the 401 resolves, and the record has to go all
    // the same.
    await created.catch(errors => expect(errors).toEqual(['Name is taken']))
    expect(names(tasks)).toEqual(['Sweep'])
  })
})

test('adding a known id updates its record, also when a record is given', () => {
  const tasks = new Tasks([sweep])
  const held = tasks.get(1)
  expect(tasks.add({ id: 1, name: 'Sweep again' })).toEqual([held])
  // Only the attributes that the given record has are merged: the team becomes null, and the name
  // from the step before stays.
  tasks.add(new Task({ id: 1, team_id: null }))
  // The same id twice in one list makes one record.
  tasks.add([bake, bake])
  expect(tasks.toJS()).toEqual([{ id: 1, name: 'Sweep again', team_id: null }, bake])
  tasks.remove(1)
  expect(tasks.models).toEqual([tasks.get(2)])
})

test('records are found by attributes, indexed or not, and by a test; ids are compared exactly', () => {
  const tasks = new Tasks([sweep, bake, sell])
  expect(tasks.filter({ team_id: 7 }).map(({ id }) => id)).toEqual([1, 3])
  expect(tasks.find({ team_id: 7, name: 'Sell' })?.id).toBe(3)
  expect(tasks.find(task => task.name === 'Bake')?.id).toBe(2)
  // Bake moves from team 8 to 7 after it was indexed, so the next search finds three records only
  // if the index follows changes.
  tasks.get(2)?.set({ team_id: 7 })
  expect(tasks.filter({ team_id: 7 })).toHaveLength(3)
  expect(tasks.get('2')).toBeUndefined()
})

test('the store may name the attribute that identifies its records', async () => {
  class ByName extends Tasks {
    override readonly primaryKey = 'name'
  }
  const { requests } = fakePlatform({ 'PUT /tasks/Sweep': { team_id: 9 } })
  const tasks = new ByName([sweep])
  // The name matches, so this updates the record with id 1 and doesn't add a second one.
  tasks.add({ name: 'Sweep', team_id: 8 })
  await tasks.get('Sweep')?.save()
  expect(tasks.toJS()).toEqual([{ id: 1, name: 'Sweep', team_id: 9 }])
  // The name stands in the address in place of the id, and the body carries team 8; the 9 came
  // only with the answer.
  expect(requests).toEqual([{ call: 'PUT /tasks/Sweep', body: { id: 1, name: 'Sweep', team_id: 8 } }])
})

test('readers redraw for what they read, and not when a fetch brings the same again', async () => {
  fakePlatform({ 'GET /tasks': [sweep, bake] })
  const tasks = new Tasks([sweep, bake])
  const drawn: unknown[] = []
  // Runs once at once, then again only when the length or the name of record 1 changes.
  const stop = autorun(() => drawn.push([tasks.length, tasks.get(1)?.name]))
  await tasks.fetch()
  tasks.get(2)?.set({ name: 'Bake bread' })
  tasks.get(1)?.set({ team_id: 1 })
  // Neither the same list again, nor the other record's name, nor an attribute that wasn't read
  // has caused a second run.
  expect(drawn).toEqual([[2, 'Sweep']])
  tasks.get(1)?.set({ name: 'Sweep up' })
  tasks.remove(2)
  expect(drawn.slice(1)).toEqual([
    [2, 'Sweep up'],
    [1, 'Sweep up'],
  ])
  stop()
})

test('a named action leaves the content alone; a name may be a path itself', async () => {
  const { requests } = fakePlatform({ 'POST /tasks/close': {}, 'POST /tasks/bulk/close': '' })
  const tasks = new Tasks([sweep])
  // An empty object would empty the collection if a fetch brought it; as the answer to an action
  // it is only handed back.
  expect(await tasks.rpc('close', { id: 1 })).toEqual({})
  // The leading slash doesn't leave the collection's address: the answer is kept ready under
  // `/tasks/bulk/close`.
  await tasks.rpc('/bulk/close')
  expect(requests[0]).toEqual({ call: 'POST /tasks/close', body: { id: 1 } })
  expect(names(tasks)).toEqual(['Sweep'])
})
