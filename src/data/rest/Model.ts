import { hasSucceeded, type Answer } from '@/data/http'

import { actionPath, apiClient } from './apiClient'
import type { Collection } from './Collection'
import { primaryKeyOf } from './primaryKey'
import { recordsOf } from './recordsOf'
import { isSameValue, namesOf, pick, TrackedAttributes } from './TrackedAttributes'
import type { DestroyOptions, RecordFetchOptions, RecordId, SaveOptions } from './types'

type IdOf<Attributes> = Attributes extends { id?: infer Id extends RecordId } ? Id : RecordId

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
 * A record that is fetched or saved outside a collection names its path: `static urlRoot = '/documents'`, or a
 * method of that name. One that is known by something else than its "id" says so: `static primaryKey = 'slug'`.
 */
export class Model<Attributes extends object = Record<string, unknown>> {
  /** The collection that holds this record. */
  collection?: Collection<Model<object>>

  private readonly present: TrackedAttributes<Attributes>
  private readonly committed: TrackedAttributes<Attributes>

  constructor(attributes: Partial<Attributes> = {}) {
    const values = { ...attributes }
    this.present = new TrackedAttributes(values)
    this.committed = new TrackedAttributes(values)
  }

  urlRoot?(): string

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

  commitChanges(): void {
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
   * the record once the platform has taken them; a refused save leaves the record and its edits as they were.
   */
  async save(
    attributes: Partial<Attributes> = {},
    { patch = false, signal }: SaveOptions = {},
  ): Promise<Answer<Partial<Attributes>>> {
    const before = this.toJS()
    const isPartial = patch && !this.isNew
    const sent = isPartial ? attributes : { ...before, ...attributes }
    const method = this.isNew ? 'post' : isPartial ? 'patch' : 'put'
    const answer = await apiClient()[method]<Partial<Attributes>>(this.url(), sent, { signal })
    if (signal?.aborted || !hasSucceeded(answer)) return answer

    const known = { ...this.committed.peek(), ...pick(before, namesOf(sent)) }
    this.receive({ ...sent, ...recordsOf<Partial<Attributes>>(answer)[0] }, known)
    return answer
  }

  /** Deletes the record on the platform, then takes it out of its collection. */
  async destroy({ data }: DestroyOptions = {}): Promise<Answer<unknown>> {
    const answer = this.isNew ? '' : await apiClient().del(this.url(), data)
    if (hasSucceeded(answer)) this.collection?.remove(this)
    return answer
  }

  /** Sends a named action of this record. */
  rpc<Body = unknown>(
    name: string,
    body?: object,
    callOptions?: { signal?: AbortSignal },
  ): Promise<Answer<Body>> {
    return apiClient().post<Body>(actionPath(this.url(), name), body, callOptions)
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
