import {
  createOnce,
  currentSession,
  deleteOnce,
  findArrived,
  hasEndedSince,
  hasSucceeded,
  mayHaveArrived,
  Refusal,
  requireSession,
  type Answer,
} from '@/data/http'

import { actionPath, apiClient, type CallOptions } from './apiClient'
import type { Collection } from './Collection'
import { createdRecords, createFinder, findChanged, type Trace } from './findLost'
import { primaryKeyOf } from './primaryKey'
import { recordsOf } from './recordsOf'
import { isSameValue, namesOf, pick, TrackedAttributes } from './TrackedAttributes'
import type { DestroyOptions, RecordFetchOptions, RecordId, SaveOptions } from './types'

type IdOf<Attributes> = Attributes extends { id?: infer Id extends RecordId } ? Id : RecordId

/** What came of a save. */
class Saved<Attributes extends object> {
  constructor(
    readonly answer: Answer<Partial<Attributes>>,
    readonly sent: Partial<Attributes>,
    /** The record when it was sent. */
    readonly before: Partial<Attributes>,
  ) {}
}

/** The answer is there, and no success. Whoever saves gets it as it came. */
class NotMade extends Refusal {
  constructor(readonly creation: object) {
    super()
  }
}

/**
 * One record of the platform. Its attributes keep the platform's names; add readable properties over them:
 *
 *     class EmployeeModel extends Model<EmployeeAttributes> {
 *       get companyId() {
 *         return this.get('company_id')
 *       }
 *     }
 *
 * Every reading is observable, also through such properties. Beside the present attributes the record keeps the
 * committed ones, which the platform gave or took last, so that edits can be told, sent and taken back.
 *
 * A new record that must not be created twice says how it is found by what was sent (`trace`). After a lost answer,
 * `save` looks for it, and so does the next one: it updates what it finds. Whether a later change has arrived is told the
 * same way.
 *
 * A record that is fetched or saved outside a collection names its path: `static urlRoot = '/documents'`, or a
 * method of that name. One that is known by something else than its "id" says so: `static primaryKey = 'slug'`.
 */
export class Model<Attributes extends object = Record<string, unknown>> {
  /** The collection that holds this record. */
  collection?: Collection<Model<object>>

  /** By it a form can tell whether what it was told is saved. */
  timesSaved = 0

  private readonly present: TrackedAttributes<Attributes>
  private readonly committed: TrackedAttributes<Attributes>
  /** The last change that was sent. It may have arrived, whatever was heard of it. */
  private sentChange?: Partial<Attributes>

  constructor(attributes: Partial<Attributes> = {}) {
    const values = { ...attributes }
    this.present = new TrackedAttributes(values)
    this.committed = new TrackedAttributes(values)
  }

  urlRoot?(): string

  protected trace?(sent: Partial<Attributes>): Trace<Attributes>

  /** Records of the same kind that are known when this one is created; its collection's, unless the class knows better. */
  protected siblings(): readonly Model<object>[] {
    return this.collection?.models ?? []
  }

  get<Name extends keyof Attributes>(name: Name): Attributes[Name] | undefined {
    return this.present.get(name)
  }

  /** The attribute, or false when the record does not have it. One that is null stays null: the platform said so. */
  protected ownOrFalse<Name extends keyof Attributes>(name: Name): Attributes[Name] | false {
    const value = this.get(name)
    return value === undefined ? false : value
  }

  /** Whether the record has the attribute at all; one that is null counts. */
  has(name: keyof Attributes): boolean {
    return this.present.get(name) !== undefined
  }

  /** Edits the record on the device. */
  set(attributes: Partial<Attributes>): void {
    this.present.assign(attributes)
  }

  toJS(): Partial<Attributes> {
    return { ...this.present.all() }
  }

  get id(): IdOf<Attributes> | undefined {
    // The compiler can't follow a name that is only known while the app runs.
    return this.present.get(this.primaryKey as keyof Attributes) as IdOf<Attributes> | undefined
  }

  /** Whether the platform does not know the record yet. */
  get isNew(): boolean {
    return this.id === undefined || this.id === null
  }

  get committedAttributes(): Partial<Attributes> {
    return { ...this.committed.all() }
  }

  /** The edited attributes, with their present values. */
  get changes(): Partial<Attributes> {
    const present = this.present.all()
    return pick(
      present,
      namesOf(present).filter(name => this.hasChanges(name)),
    )
  }

  hasChanges(name?: keyof Attributes): boolean {
    if (name === undefined) return !isSameValue(this.present.all(), this.committed.all())
    return !isSameValue(this.present.get(name), this.committed.get(name))
  }

  /** For a record that was saved in another way than by `save`. */
  commitChanges(): void {
    this.timesSaved += 1
    this.committed.replace(this.present.peek())
  }

  discardChanges(): void {
    this.present.replace(this.committed.peek())
  }

  /**
   * Takes over what the platform says. Given the attributes as they were `before`, those that have been edited
   * since keep their edit.
   */
  receive(attributes: Partial<Attributes>, before?: Partial<Attributes>): void {
    const present = this.present.peek()
    if (present === this.committed.peek()) {
      // Never edited: comparing once does for both, which counts in a list of thousands.
      const changed = this.committed.assign(attributes)
      return this.present.update(this.committed.peek(), changed)
    }
    const edited = before ? namesOf(attributes).filter(name => !isSameValue(present[name], before[name])) : []
    this.committed.assign(attributes)
    this.present.assign({ ...attributes, ...pick(present, edited) })
  }

  /**
   * For a draft that is opened again: takes over what the platform says by now. Edits stay, but what was being saved only
   * over the old value: otherwise it has arrived, or somebody has changed it since.
   */
  resume(latest: Partial<Attributes>): void {
    const old = this.committed.peek()
    const sent = this.sentChange ?? {}
    const overtaken = namesOf(sent).filter(name => !isSameValue(latest[name], old[name]))
    this.receive(latest, { ...old, ...pick(sent, overtaken) })
  }

  /** The record's own path; for a new record that of its kind. */
  url(): string {
    const root = this.rootPath()
    return this.isNew ? root : `${root}/${String(this.id)}` // some ids hold "/" and stand for a deeper path
  }

  async fetch({ data, keepEdits }: RecordFetchOptions = {}): Promise<Answer<Partial<Attributes>>> {
    const answer = await apiClient().get<Partial<Attributes>>(this.url(), data)
    const [attributes] = recordsOf(answer)
    if (attributes) this.receive(attributes, keepEdits ? this.committedAttributes : undefined)
    return answer
  }

  /**
   * Creates the record when it is new, else updates it, with the given attributes laid over its own. They join
   * the record once the platform has taken them; a refused save leaves the record and its edits as they were. One that
   * is still being created is waited for, and then sent what was edited since.
   */
  async save(
    attributes: Partial<Attributes> = {},
    { patch = false, ...callOptions }: SaveOptions = {},
  ): Promise<Answer<Partial<Attributes>>> {
    const before = this.toJS()
    const isPartial = patch && !this.isNew
    const sent = isPartial ? attributes : { ...before, ...attributes }
    if (!this.isNew) {
      const answer = await this.sendChange(isPartial ? 'patch' : 'put', sent, callOptions)
      return this.takeOver(new Saved(answer, sent, before), callOptions)
    }
    const session = currentSession()
    const creation = await this.create(this.url(), { sent, before }, callOptions)
    // A press before this one may have taken it over already.
    const answer = this.isNew ? this.takeOver(creation, callOptions) : creation.answer
    const edited = namesOf(sent).filter(name => !isSameValue(sent[name], creation.sent[name]))
    if (this.isNew || edited.length === 0) return answer
    requireSession(session)
    return this.save(pick(sent, edited), { patch, ...callOptions })
  }

  /** Learns what has become of it where the answer to its creation was lost: if it has arrived, it is saved. Sends nothing. */
  async settle(): Promise<void> {
    const made = await findArrived(this)
    if (made instanceof Saved) {
      if (this.isNew) this.takeOver(made)
    } else if (made) this.commitChanges()
  }

  private takeOver({ answer, sent, before }: Saved<Attributes>, { signal }: CallOptions = {}) {
    if (signal?.aborted || !hasSucceeded(answer)) return answer
    this.timesSaved += 1
    const known = { ...this.committed.peek(), ...pick(before, namesOf(sent)) }
    this.receive({ ...sent, ...recordsOf<Partial<Attributes>>(answer)[0] }, known)
    return answer
  }

  /** Sends a new record to the path of its kind. Who wants the answer to join the record takes `save`. */
  async sendNew(path: string, sent: Partial<Attributes>): Promise<Answer<Partial<Attributes>>> {
    return (await this.create(path, { sent, before: sent })).answer
  }

  /** Brings what was made of the record, by this call or by one before it. */
  private async create(
    path: string,
    { sent, before }: Omit<Saved<Attributes>, 'answer'>,
    callOptions?: CallOptions,
  ): Promise<Saved<Attributes>> {
    const saved = (answer: Answer<Partial<Attributes>>) => new Saved(answer, sent, before)
    const post = async () => saved(await apiClient().post<Partial<Attributes>>(path, sent, callOptions))
    const trace = this.trace?.(sent)
    if (!trace) return post()

    const knownIds = this.siblings().flatMap(({ id }) => id ?? [])
    const findRecord = createFinder(path, trace, knownIds)
    const create = async () => {
      const creation = await post()
      if (callOptions?.signal?.aborted || !hasSucceeded(creation.answer)) throw new NotMade(creation)
      for (const record of recordsOf<Partial<Attributes>>(creation.answer)) {
        createdRecords().add(path, Reflect.get(record, 'id'))
      }
      return creation
    }
    const find = async () => {
      const found = await findRecord()
      return found && saved(found)
    }
    const change = async (made: Saved<Attributes>) => made // `save` updates it like any record
    return createOnce(this, { path, sent }, { create, find, change }).catch((failure: unknown) => {
      if (failure instanceof NotMade) return failure.creation as Saved<Attributes>
      throw failure
    })
  }

  /** Deletes the record on the platform, then takes it out of its collection. One that is gone already counts as deleted. */
  async destroy({ data }: DestroyOptions = {}): Promise<Answer<unknown>> {
    const answer = this.isNew ? '' : await deleteOnce(() => apiClient().del(this.url(), data))
    if (hasSucceeded(answer)) this.collection?.remove(this)
    return answer
  }

  /** Sends a named action of this record. */
  rpc<Body = unknown>(name: string, body?: object, callOptions?: CallOptions): Promise<Answer<Body>> {
    return apiClient().post<Body>(actionPath(this.url(), name), body, callOptions)
  }

  /** After a lost answer, the list that a new record would be found in tells whether the change has arrived. */
  private async sendChange(way: 'patch' | 'put', sent: Partial<Attributes>, callOptions: CallOptions) {
    const committed = this.committed.peek()
    const session = currentSession()
    this.sentChange = sent
    try {
      return await apiClient()[way]<Partial<Attributes>>(this.url(), sent, callOptions)
    } catch (failure) {
      const canTell = mayHaveArrived(failure) && !hasEndedSince(session)
      const trace = canTell && this.trace?.({ ...committed, ...sent })
      if (!trace) throw failure
      const changed = namesOf(sent).filter(name => !isSameValue(sent[name], committed[name]))
      const search = findChanged(this.rootPath(), trace, this.id, pick(sent, changed))
      const arrived = await search.catch(() => undefined)
      if (!arrived) throw failure
      return arrived
    }
  }

  private get primaryKey(): string {
    return this.collection?.primaryKey ?? primaryKeyOf(this.constructor)
  }

  private rootPath(): string {
    const named: unknown = Reflect.get(this.constructor, 'urlRoot')
    const ofClass: unknown = typeof named === 'function' ? named() : named
    const root = this.urlRoot?.() ?? ofClass ?? this.collection?.url()
    if (typeof root === 'string' && root) return root
    throw new Error(`${this.constructor.name} has no path: it needs a urlRoot or a collection`)
  }
}
