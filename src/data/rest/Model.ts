import {
  createOnce,
  currentSession,
  deleteOnce,
  hasSucceeded,
  holdsFile,
  mayHaveArrived,
  Refusal,
  requireSession,
  sendRepeatable,
  type Answer,
} from '@/data/http'

import { actionPath, apiClient, type CallOptions } from './apiClient'
import type { Collection } from './Collection'
import { createdRecords, createFinder, type Trace } from './findLost'
import { primaryKeyOf } from './primaryKey'
import { recordsOf } from './recordsOf'
import { describeSent, isSameSent } from './sentFiles'
import { type Touches, TouchedNames } from './TouchedNames'
import { isSameValue, namesOf, omit, pick, TrackedAttributes } from './TrackedAttributes'
import type { DestroyOptions, RecordFetchOptions, RecordId, SaveOptions } from './types'

type IdOf<Attributes> = Attributes extends { id?: infer Id extends RecordId } ? Id : RecordId

/** What came of a save. */
class Saved<Attributes extends object> {
  constructor(
    readonly answer: Answer<Partial<Attributes>>,
    readonly sent: Partial<Attributes>,
    /** What somebody had touched by then. */
    readonly touches: Touches,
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
 * committed ones, which the platform gave or took last, and the names of those that somebody has touched since: these are
 * theirs, and are sent as they stand; everything else is what the platform has now.
 *
 * A new record that must not be created twice says how it is found by what was sent (`trace`). After a lost answer, `save`
 * looks for it, and so does the next `save`, which updates what it finds. Its collection tells which equal records were there
 * before. A change of a known record does no harm twice, so it is sent again after silence, before the next change of that
 * record; what was touched stays so until the platform answers.
 *
 * A record that is fetched or saved outside a collection names its path: `static urlRoot = '/documents'`, or a
 * method of that name. One that is known by something else than its "id" says so: `static primaryKey = 'slug'`.
 */
export class Model<Attributes extends object = Record<string, unknown>> {
  private readonly present: TrackedAttributes<Attributes>
  private readonly committed: TrackedAttributes<Attributes>
  /** Changed from outside by drafts that aren't saved by `save`, or whose form knows which attributes belong together. */
  readonly touched = new TouchedNames()

  constructor(
    attributes: Partial<Attributes> = {},
    /** The one that holds this record; for a draft, the one that its record is, or will be, in. */
    public collection?: Collection<Model<object>>,
  ) {
    const values = { ...attributes }
    this.present = new TrackedAttributes(values)
    this.committed = new TrackedAttributes(values)
  }

  urlRoot?(): string

  protected trace?(sent: Partial<Attributes>): Trace<Attributes>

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

  /** Writes what somebody has typed or chosen. */
  set(attributes: Partial<Attributes>): void {
    this.touched.add(this.present.assign(attributes))
  }

  /** Writes what a form puts there by itself: nobody's edit, and never over one. */
  fill(attributes: Partial<Attributes>): void {
    this.present.assign(omit(attributes, this.touched.peek()))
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

  /** What a save has to send: all that was touched, as it stands, if there is anything to save at all. */
  get changes(): Partial<Attributes> {
    if (!this.hasChanges()) return {}
    const [present, touches] = [this.present.all(), this.touched.all()]
    return pick(
      present,
      namesOf(present).filter(name => touches.has(name)),
    )
  }

  /**
   * Whether there is anything to save: something that was touched and reads otherwise than the platform has it, or may have
   * it since an answer was lost.
   */
  hasChanges(name?: keyof Attributes): boolean {
    const { touched } = this
    if (name === undefined)
      return namesOf(this.present.peek()).some(each => touched.has(each) && this.hasChanges(each))
    const isChanged = () => !isSameValue(this.present.get(name), this.committed.get(name))
    return touched.has(name) && (touched.goesAnyway(name) || isChanged())
  }

  /** For a record that was saved in another way than by `save`. */
  commitChanges(): void {
    this.committed.replace(this.present.peek())
    this.touched.clear()
  }

  discardChanges(): void {
    this.present.replace(this.committed.peek())
    this.touched.clear()
  }

  /** Takes over what the platform says, whatever was typed. */
  receive(attributes: Partial<Attributes>): void {
    this.touched.remove(namesOf(attributes))
    this.follow(attributes)
  }

  /** Takes over what the platform has by now, but for what somebody has touched. */
  follow(latest: Partial<Attributes>): void {
    const touches = this.touched.peek()
    const wasEdited = touches.size > 0 || this.present.peek() !== this.committed.peek()
    const changed = this.committed.assign(latest)
    if (wasEdited) this.present.assign(omit(latest, touches))
    else this.present.update(this.committed.peek(), changed) // comparing once does for both, which counts in a list of thousands
  }

  /** The record's own path; for a new record that of its kind. */
  url(): string {
    const root = this.rootPath()
    return this.isNew ? root : `${root}/${String(this.id)}` // some ids hold "/" and stand for a deeper path
  }

  async fetch({ data, keepEdits }: RecordFetchOptions = {}): Promise<Answer<Partial<Attributes>>> {
    const answer = await apiClient().get<Partial<Attributes>>(this.url(), data)
    const [attributes] = recordsOf(answer)
    if (attributes && keepEdits) this.follow(attributes)
    else if (attributes) this.receive(attributes)
    return answer
  }

  /**
   * Creates the record when it is new, else updates it, with the given attributes laid over its own. They join
   * the record once the platform has taken them; a refused save leaves the record and its edits as they were. One that
   * is still being created is waited for, and then sent what was edited since. A partial save of nothing sends nothing:
   * the platform would take it for a change.
   */
  async save(
    attributes: Partial<Attributes> = {},
    { patch = false, ...callOptions }: SaveOptions = {},
  ): Promise<Answer<Partial<Attributes>>> {
    const touches = this.touched.peek()
    const isPartial = patch && !this.isNew
    const sent = isPartial ? attributes : { ...this.toJS(), ...attributes }
    if (!this.isNew) {
      const isNothing = isPartial && namesOf(sent).every(name => name === this.primaryKey)
      const answer = isNothing ? {} : await this.sendChange(isPartial ? 'patch' : 'put', sent, callOptions)
      return this.takeOver(new Saved(answer, sent, touches), callOptions)
    }
    const session = currentSession()
    const creation = await this.create(this.url(), { sent, touches }, callOptions)
    // A press before this one may have taken it over already.
    const answer = this.isNew ? this.takeOver(creation, callOptions) : creation.answer
    const edited = namesOf(sent).filter(name => !isSameSent(sent[name], creation.sent[name]))
    if (this.isNew || edited.length === 0) return answer
    requireSession(session)
    return this.save(pick(sent, edited), { patch, ...callOptions })
  }

  /** Whether the platform has what was saved, by its answer. */
  protected isTaken(answer: Answer<unknown>): boolean {
    return hasSucceeded(answer)
  }

  private takeOver({ answer, sent, touches }: Saved<Attributes>, { signal }: CallOptions = {}) {
    if (signal?.aborted || !this.isTaken(answer)) return answer
    this.touched.hear(namesOf(sent), touches)
    this.follow({ ...sent, ...recordsOf<Partial<Attributes>>(answer)[0] })
    return answer
  }

  /** Sends a new record to the path of its kind. Who wants the answer to join the record takes `save`. */
  async sendNew(path: string, sent: Partial<Attributes>): Promise<Answer<Partial<Attributes>>> {
    return (await this.create(path, { sent, touches: this.touched.peek() })).answer
  }

  /** Brings what was made of the record, by this call or by one before it. */
  private async create(
    path: string,
    { sent, touches }: Omit<Saved<Attributes>, 'answer'>,
    callOptions?: CallOptions,
  ): Promise<Saved<Attributes>> {
    const saved = (answer: Answer<Partial<Attributes>>) => new Saved(answer, sent, touches)
    const post = async () => saved(await apiClient().post<Partial<Attributes>>(path, sent, callOptions))
    const trace = this.trace?.(sent)
    if (!trace) return post()

    const knownIds = this.collection?.models.flatMap(({ id }) => id ?? []) ?? []
    const findRecord = createFinder(path, trace, knownIds)
    const find = async () => {
      const found = await findRecord()
      return found && saved(found)
    }
    const create = async () => {
      const creation = await post()
      if (callOptions?.signal?.aborted || !hasSucceeded(creation.answer)) throw new NotMade(creation)
      const records = recordsOf<Partial<Attributes>>(creation.answer)
      // An answer without it doesn't tell whether it was made: it is looked for like one whose answer was lost.
      if (records.length === 0) throw new Error('The answer lacks the new record')
      for (const record of records) createdRecords().add(path, Reflect.get(record, 'id'))
      return creation
    }
    const change = async (made: Saved<Attributes>) => made // `save` updates it like any record
    return createOnce(this, { path, sent: describeSent(sent) }, { create, find, change }).catch(
      (failure: unknown) => {
        if (failure instanceof NotMade) return failure.creation as Saved<Attributes>
        throw failure
      },
    )
  }

  /** Deletes the record on the platform, then takes it out of its collection. One that is gone already counts as deleted. */
  async destroy({ data }: DestroyOptions = {}): Promise<Answer<unknown>> {
    const answer = this.isNew ? '' : await deleteOnce(this.url(), () => apiClient().del(this.url(), data))
    if (hasSucceeded(answer)) this.collection?.remove(this)
    return answer
  }

  /** Sends a named action of this record. */
  rpc<Body = unknown>(name: string, body?: object, callOptions?: CallOptions): Promise<Answer<Body>> {
    return apiClient().post<Body>(actionPath(this.url(), name), body, callOptions)
  }

  private async sendChange(way: 'patch' | 'put', sent: Partial<Attributes>, callOptions: CallOptions) {
    const send = () => apiClient()[way]<Partial<Attributes>>(this.url(), sent, callOptions)
    try {
      return await (holdsFile(sent) ? send() : sendRepeatable(this.url(), send)) // a file must not be there twice
    } catch (failure) {
      if (mayHaveArrived(failure)) this.touched.sendAnyway(namesOf(sent))
      throw failure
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
