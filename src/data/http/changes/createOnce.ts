import { comparer } from 'mobx'

import { t } from '@/core/i18n'
import { createSingleton } from '@/core/state'

import { currentSession, hasEndedSince, requireSession } from '../session'
import { mayHaveArrived, Refusal } from '../verdict'

import { asOneChange } from './changesUnderWay'

type Thing = string | object
type Made = NonNullable<unknown>

/** What the platform may have, as one press has sent it. */
interface Version {
  content: unknown
  find: () => Promise<Made | undefined>
  /** Set once that is certain. */
  made?: Made
}

interface Press {
  content: unknown
  end: Promise<unknown>
}

class Creation {
  /** In the order of sending. More than one, while nobody knows whether a change has arrived. */
  versions: readonly Version[] = []
  /** The latest one, while it runs. */
  press?: Press
  /** What is being sent, without the look-up after it. */
  request?: Promise<unknown>

  constructor(readonly thing: Thing) {}

  get isSettled() {
    return !this.press && this.versions.every(({ made }) => made !== undefined)
  }

  isMeantBy(thing: Thing, content: unknown) {
    const latest = this.press ?? this.versions.at(-1)
    return this.thing === thing || (isOfKind(this.thing, thing) && isSame(latest?.content, content))
  }
}

const isSame = comparer.structural

const isOfKind = (one: Thing, other: Thing) =>
  typeof one === 'object' && typeof other === 'object' && one.constructor === other.constructor

/** Outlives the forms: whoever goes back while one is being sent may open it anew, and write the same once more. */
class Creations {
  private open: readonly Creation[] = []
  private ofDrafts = new WeakMap<object, Creation>()

  /** A form that was opened anew has another draft: until a creation has ended well, it is known by its content, too. */
  get(thing: Thing, content: unknown): Creation {
    this.open = this.open.filter(({ isSettled }) => !isSettled)
    const known = typeof thing === 'object' ? this.ofDrafts.get(thing) : undefined
    const creation = known ?? this.open.find(each => each.isMeantBy(thing, content)) ?? new Creation(thing)
    if (typeof thing === 'object') this.ofDrafts.set(thing, creation)
    if (!this.open.includes(creation)) this.open = [...this.open, creation]
    return creation
  }

  /** Whatever of the kind is still on its way could be taken for what is looked for. */
  async waitForOthers(creation: Creation) {
    const others = this.open.filter(each => each !== creation && isOfKind(each.thing, creation.thing))
    await Promise.allSettled(others.map(({ request }) => request))
  }

  reset() {
    this.open = []
    this.ofDrafts = new WeakMap()
  }
}

const creations = createSingleton(Creations, { emptiedAtLogout: true })

/** What was made can't be changed, and isn't what somebody wants by now. Its message is for them to read. */
export class LateArrival extends Refusal {
  constructor() {
    super(t('common.arrived_without_changes'))
  }
}

/** What a feature without words of its own has to say about a change that has failed, if anything. */
export const explainFailure = (failure: unknown): string | undefined =>
  failure instanceof LateArrival ? failure.message : undefined

interface Steps<Content, Result extends Made> {
  /** Rejects unless the platform has made it. */
  create: () => Promise<Result>
  /** Looks for it as this call has sent it. It must not take something for it that was there before. */
  find: () => Promise<Result | undefined>
  /** Brings what was made of an earlier content up to date. Left out where the platform can't do that. */
  change?: (made: Result, earlier: Content) => Promise<Result>
  /**
   * The thing is a field that people write into again and again, such as that for comments: what they send once they know
   * that earlier words have arrived is another record.
   */
  takesMore?: boolean
}

/**
 * Creates something that there must not be twice, and that people may edit between two presses. Each press first learns
 * what came of the one before, be it lost or still running. If the same is wanted, nothing more is sent; else what was
 * made is brought up to date, or the call fails with a `LateArrival`.
 *
 * `thing` says what is created, not what is in it: a text where there can be only one, such as the answers to a survey.
 * Where there can be many it is the draft, which becomes one record for good: the next comment takes a new one. `content` is
 * all that people choose, and where it belongs; never a time, a position or a token.
 *
 *     await createOnce(draft, { name }, { create: () => add(name), find: () => findGroup(name), change: rename })
 */
export function createOnce<Content, Result extends Made>(
  thing: Thing,
  content: Content,
  steps: Steps<Content, Result>,
): Promise<Result> {
  const creation = creations().get(thing, content)
  const before = creation.press
  if (before && isSame(before.content, content)) return before.end as Promise<Result>

  const session = currentSession()
  const run = async () => {
    await before?.end.catch(() => {})
    try {
      return await bringAbout(creation, content, steps, session)
    } finally {
      if (creation.press === press) creation.press = undefined
    }
  }
  const press = { content, end: asOneChange(run) }
  creation.press = press
  return press.end
}

async function bringAbout<Content, Result extends Made>(
  creation: Creation,
  content: Content,
  { create, find, change, takesMore }: Steps<Content, Result>,
  session: number,
): Promise<Result> {
  const present = await findPresent(creation, session)
  requireSession(session)
  const earlier = present ? [{ ...present, made: undefined }] : []
  if (present && isSame(present.content, content)) {
    creation.versions = [present]
    return present.made as Result
  }
  if (present && !change) {
    creation.versions = takesMore ? [] : earlier // the next press looks whether it is still there
    throw new LateArrival()
  }

  try {
    const request = present && change ? change(present.made as Result, present.content as Content) : create()
    creation.request = request
    const made = await request
    creation.versions = [{ content, find, made }]
    return made
  } catch (failure) {
    const isLost = mayHaveArrived(failure)
    creation.versions = isLost ? [...earlier, { content, find }] : earlier
    if (!isLost || hasEndedSince(session)) throw failure
    const arrived = await findPresent(creation, session).catch(() => undefined)
    if (!arrived || !isSame(arrived.content, content)) throw failure
    creation.versions = [arrived]
    return arrived.made as Result
  }
}

/** What the platform has of it by now. */
async function findPresent(creation: Creation, session: number) {
  for (const version of creation.versions) {
    if (version.made === undefined) await creations().waitForOthers(creation)
    requireSession(session)
    const made = version.made ?? (await version.find())
    if (made !== undefined) return { ...version, made }
  }
  return undefined
}
