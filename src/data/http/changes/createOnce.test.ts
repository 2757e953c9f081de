/*
 * Presses `createOnce` against a small in-memory platform whose calls are answered, lost, refused
 * or held back as each test scripts them. The order of `calls` shows what was sent and looked up,
 * and `names` shows what exists in the end, so a duplicate would appear in either. Look-ups use up
 * fates like creations and changes do, so a script has to count them: two times `lost` covers a
 * creation and the look-up right after it.
 */
import { resetAllSingletonCollections } from '@/core/state'

import { HttpError, NO_ANSWER } from '../HttpError'
import { beginSession, endSession } from '../session'

import { createOnce, explainFailure, LateArrival } from './createOnce'

type Fate = 'answered' | 'lost' | 'refused' | Promise<unknown>

interface Group {
  id: number
  name: string
}

/** A platform that keeps groups. Each call meets the next of the given fates; what is lost was done all the same. */
function keepGroups(...fates: Fate[]) {
  const kept: Group[] = []
  const calls: string[] = []
  const meetFate = async <Answer>(call: string, act: () => Answer) => {
    calls.push(call)
    const fate = fates.shift() ?? 'answered'
    // Refusal comes before `act`, so nothing is kept; a loss comes after it, so the record exists
    // though the caller hears a failure.
    if (fate === 'refused') throw ['taken']
    const answer = act()
    if (fate === 'lost') throw new HttpError(NO_ANSWER, { method: 'POST', url: '/x', session: 0 })
    // A string passes at once. A promise holds back the answer, while the record is already kept.
    await fate
    return answer
  }
  const press = (thing: string | object, name: string, isFinal = false) =>
    createOnce(
      thing,
      { name },
      {
        create: () =>
          meetFate(`create ${name}`, () => {
            const group = { id: kept.length + 1, name }
            kept.push(group)
            // A copy, so that a later change to the kept record doesn't alter what the caller was
            // given.
            return { ...group }
          }),
        find: () => meetFate(`find ${name}`, () => kept.find(group => group.name === name)),
        change: isFinal
          ? undefined
          : ({ id }: Group) =>
              meetFate(`change ${id} to ${name}`, () => Object.assign(kept[id - 1] ?? {}, { id, name })),
      },
    )
  return { press, calls, names: () => kept.map(({ name }) => name) }
}

function defer() {
  let answer = () => {}
  // The executor runs at once, so `answer` is already the real resolve when it is returned.
  const late = new Promise<void>(resolve => (answer = resolve))
  return { late, answer }
}

/**
 * Drafts are of one kind when they share a constructor, so an empty class is enough.
 */
class Draft {}

// Creations outlive a test, and several tests use the text `it`, which would be taken for the same
// thing.
afterEach(resetAllSingletonCollections)

test.each(['the only one', new Draft()])(
  'what has arrived unheard is brought up to date, and not made again',
  async thing => {
    const { press, calls, names } = keepGroups('lost', 'lost')
    await expect(press(thing, 'Trip')).rejects.toThrow(NO_ANSWER)
    await expect(press(thing, 'Trip to Rome')).resolves.toMatchObject({ id: 1 })
    expect(calls).toEqual(['create Trip', 'find Trip', 'find Trip', 'change 1 to Trip to Rome'])
    expect(names()).toEqual(['Trip to Rome'])
  },
)

test('where the same is wanted, nothing more is sent', async () => {
  const { press, calls } = keepGroups('lost', 'lost')
  await expect(press('it', 'Trip')).rejects.toThrow(NO_ANSWER)
  await expect(press('it', 'Trip')).resolves.toMatchObject({ id: 1 })
  expect(calls).toEqual(['create Trip', 'find Trip', 'find Trip'])
})

test('what can’t be changed is told, and never passes for what is wanted now', async () => {
  const { press, names } = keepGroups('lost', 'lost')
  await expect(press('it', 'Trip', true)).rejects.toThrow(NO_ANSWER)
  // The second attempt fails alike because the version is kept without its `made`, so each press
  // looks it up again.
  for (const attempt of ['first', 'second']) {
    const failure: unknown = await press('it', 'Rome', true).catch((reason: unknown) => reason)
    expect([attempt, failure instanceof LateArrival, explainFailure(failure)]).toEqual([
      attempt,
      true,
      'What you sent first has arrived after all, without your latest changes.',
    ])
  }
  await expect(press('it', 'Trip', true)).resolves.toMatchObject({ id: 1 })
  expect(names()).toEqual(['Trip'])
})

test('a press while one runs joins it, and one that wants something else follows it', async () => {
  const { late, answer } = defer()
  const { press, calls } = keepGroups(late)
  const draft = new Draft()
  // The second press shares the promise of the first, and the fourth that of the third. `Rome`
  // waits for `Trip` to end and then changes record 1.
  const presses = [press(draft, 'Trip'), press(draft, 'Trip'), press(draft, 'Rome'), press(draft, 'Rome')]
  answer()
  await expect(Promise.all(presses)).resolves.toHaveLength(4)
  expect(calls).toEqual(['create Trip', 'change 1 to Rome'])
})

test('after a lost change it is sought as it was first sent, then as it was wanted', async () => {
  // The fates go to creating Trip, finding it, changing it to Rome and the look-up after that. The
  // lost change was made all the same, so the next press doesn't find Trip, finds Rome and sends
  // nothing.
  const { press, calls, names } = keepGroups('lost', 'answered', 'lost', 'lost')
  const draft = new Draft()
  await press(draft, 'Trip')
  await expect(press(draft, 'Rome')).rejects.toThrow(NO_ANSWER)
  await press(draft, 'Rome')
  await press(draft, 'Oslo')
  expect(calls.slice(2)).toEqual([
    'change 1 to Rome',
    'find Trip',
    'find Trip',
    'find Rome',
    'change 1 to Oslo',
  ])
  expect(names()).toEqual(['Oslo'])
})

test('a refused change leaves what was made, and the next press knows of it', async () => {
  // The refused change to Rome leaves Trip as the known version, so Oslo changes that record and
  // no second one is made.
  const { press, names } = keepGroups('lost', 'lost', 'answered', 'refused')
  await expect(press('it', 'Trip')).rejects.toThrow(NO_ANSWER)
  await expect(press('it', 'Rome')).rejects.toEqual(['taken'])
  await press('it', 'Oslo')
  expect(names()).toEqual(['Oslo'])
})

test('a form opened anew has another draft: an equal one is the same until that has ended well', async () => {
  const { late, answer } = defer()
  const { press, names } = keepGroups(late)
  const first = press(new Draft(), 'Trip')
  const again = new Draft()
  // The equal draft joins the first creation and stays tied to it, so its later edit changes
  // record 1. Rome differs in content and gets a creation of its own.
  const presses = [first, press(again, 'Trip'), press(new Draft(), 'Rome')]
  answer()
  await Promise.all(presses)
  await press(again, 'Trip to Oslo')
  // The earlier Rome has ended well and is no longer open, so a new draft with equal content makes
  // another record.
  await press(new Draft(), 'Rome')
  expect(names()).toEqual(['Trip to Oslo', 'Rome', 'Rome'])
})

test('while another one is on its way, nobody looks: it could be taken for the lost one', async () => {
  const { late, answer } = defer()
  const { press, calls } = keepGroups(late, 'lost')
  const presses = [press(new Draft(), 'Trip'), press(new Draft(), 'Rome')]
  // Lets all pending promise steps run, so that a look-up that didn't wait for Trip would show in
  // `calls` by now.
  await new Promise(setImmediate)
  expect(calls).toEqual(['create Trip', 'create Rome'])
  answer()
  await Promise.all(presses)
  expect(calls).toEqual(['create Trip', 'create Rome', 'find Rome'])
})

test('the next person on the phone sends nothing for the last one, and begins anew', async () => {
  beginSession()
  const { late, answer } = defer()
  const { press, calls } = keepGroups(late)
  const hers = press('it', 'Trip')
  const edited = press('it', 'Rome')
  await new Promise(setImmediate)
  endSession()
  // Empties the creations, so that his press starts a new one and doesn't queue behind hers for
  // the same text. Her edit, still waiting for its turn, fails on the session check before it
  // sends anything.
  await resetAllSingletonCollections()
  beginSession()
  const his = press('it', 'Trip')
  answer()
  await Promise.all([hers, expect(edited).rejects.toThrow('Your session has expired'), his])
  expect(calls).toEqual(['create Trip', 'create Trip'])
})

test('a field takes one after another: earlier words that have arrived can be said again, once somebody knows of them', async () => {
  const said: string[] = []
  let isLineLost = true
  const say = (words: string) => {
    // Counted at the press, so `find` sees only what was said since and can't take older equal
    // words for these.
    const known = said.length
    return createOnce('comment on post 7', words, {
      takesMore: true,
      create: async () => {
        said.push(words)
        if (isLineLost) throw new TypeError('The line is lost')
        return true
      },
      find: async () => {
        if (isLineLost) throw new TypeError('The line is lost')
        // Anything but `undefined` counts as found, even `false`, so a miss has to be turned into
        // it.
        return said.slice(known).includes(words) || undefined
      },
    })
  }
  await expect(say('Thanks')).rejects.toThrow('The line is lost')
  isLineLost = false
  await expect(say('Thanks!')).rejects.toBeInstanceOf(LateArrival)
  // With `takesMore` the late arrival has cleared the versions, so these words are created without
  // a look-up.
  await say('Thanks!')
  await say('Thanks')
  expect(said).toEqual(['Thanks', 'Thanks!', 'Thanks'])
})
