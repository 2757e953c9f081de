import { computed, observable, runInAction, type IComputedValue } from 'mobx'

import { hasSucceeded, type Answer } from '@/data/http'

import { actionPath, apiClient, type CallOptions } from './apiClient'
import { Model } from './Model'
import { primaryKeyOf } from './primaryKey'
import { recordsOf } from './recordsOf'
import type {
  AttributesOf,
  CreateOptions,
  FetchOptions,
  ListAnswer,
  MergeOptions,
  ModelClass,
  RecordId,
} from './types'

/** A record, or the attributes of one to be. */
type Item<Record extends Model<object>> = Record | AttributesOf<Record>
type Test<Record extends Model<object>> = AttributesOf<Record> | ((record: Record) => boolean)

const isList = <Element>(value: Element | readonly Element[]): value is readonly Element[] =>
  Array.isArray(value)

const attributesOf = <Record extends Model<object>>(item: Item<Record>) =>
  (item instanceof Model ? item.toJS() : item) as AttributesOf<Record>

const isId = (value: unknown) => value !== null && value !== undefined

/** Reads an attribute whose name is only known while the app runs. */
const read = (record: Model<object>, name: string): unknown => record.get(name as never)

/**
 * The records of one kind. A subclass names their path and their class:
 *
 *     class EmployeeCollection extends Collection<EmployeeModel> {
 *       override readonly indexes = ['access_id']
 *       override url() {
 *         return '/employees'
 *       }
 *       override model() {
 *         return EmployeeModel
 *       }
 *     }
 *
 * Every reading is observable: who reads the list follows what joins and leaves, who reads a record follows its
 * attributes.
 */
export class Collection<Record extends Model<object> = Model> {
  /** The attribute that identifies a record, where it is not the one that the record's class names. */
  readonly primaryKey?: string
  /** Attributes by which `find` and `filter` look records up, instead of trying them one by one. */
  readonly indexes?: readonly string[]

  private readonly content = observable.box<readonly Record[]>([], { deep: false })
  private readonly tables = new Map<string | undefined, IComputedValue<ReadonlyMap<unknown, Record[]>>>()

  constructor(records: readonly Item<Record>[] = []) {
    this.hold(records.map(item => this.toRecord(item)))
  }

  url(): string {
    return ''
  }

  model(): ModelClass<Record> {
    // A collection that names no class holds plain records; the compiler can't tell the two kinds apart here.
    return Model as unknown as ModelClass<Record>
  }

  get models(): readonly Record[] {
    return this.content.get()
  }

  get length(): number {
    return this.models.length
  }

  get isEmpty(): boolean {
    return this.length === 0
  }

  at(index: number): Record | undefined {
    return this.models[index]
  }

  toArray(): Record[] {
    return [...this.models]
  }

  toJS(): AttributesOf<Record>[] {
    return this.models.map(attributesOf)
  }

  /** The record with this id, compared exactly: 7 is not "7". */
  get(id: RecordId | null | undefined): Record | undefined {
    return this.byId(id)
  }

  find(test: Test<Record>): Record | undefined {
    return this.candidates(test).find(matcher(test))
  }

  filter(test: Test<Record>): Record[] {
    return this.candidates(test).filter(matcher(test))
  }

  /** Asks for the records at `url()`; they become the content, as far as the options let them. */
  async fetch({ data, ...merge }: FetchOptions & MergeOptions<Record> = {}): Promise<ListAnswer<Record>> {
    const answer: ListAnswer<Record> = await apiClient().get(this.url(), data)
    if (hasSucceeded(answer)) this.set(recordsOf(answer), merge)
    return answer
  }

  /** Sends a named action of this kind of record. The content stays as it is. */
  rpc<Body = unknown>(name: string, body?: object, callOptions?: CallOptions): Promise<Answer<Body>> {
    return apiClient().post<Body>(actionPath(this.url(), name), body, callOptions)
  }

  /** Creates a record on the platform; it joins the content with what the platform made of it. */
  async create(
    attributes: AttributesOf<Record>,
    { optimistic = false }: CreateOptions = {},
  ): Promise<Answer<AttributesOf<Record>>> {
    const record = this.toRecord(attributes)
    record.collection = this
    if (optimistic) this.hold([...this.models, record])
    try {
      const answer = (await record.sendNew(this.url(), attributes)) as Answer<AttributesOf<Record>>
      if (hasSucceeded(answer)) this.settle(record, { ...attributes, ...recordsOf(answer)[0] })
      else this.drop(record)
      return answer
    } catch (error) {
      this.drop(record)
      throw error
    }
  }

  /** Takes over a list as a fetch does, without a request. */
  set(items: readonly Item<Record>[], options: MergeOptions<Record> = {}): void {
    this.merge(items, options)
  }

  /** Adds one record or several. One whose id is held already updates that record. Returns the held records. */
  add(items: Item<Record> | readonly Item<Record>[]): Record[] {
    return this.merge(isList(items) ? items : [items], { remove: false })
  }

  /** Takes a record out, given itself, another one with its id, or the id. */
  remove(recordOrId: Record | RecordId): void {
    const id = recordOrId instanceof Model ? this.idOf(recordOrId) : recordOrId
    this.drop(this.byId(id) ?? recordOrId)
  }

  /** Replaces the whole content. */
  reset(items: readonly Item<Record>[] = []): void {
    runInAction(() => {
      this.hold([])
      this.merge(items, {})
    })
    // A table that nobody looks into again would keep the last person’s records beyond their sign-out.
    for (const table of this.tables.values()) table.get()
  }

  private merge(items: readonly Item<Record>[], options: MergeOptions<Record>): Record[] {
    const { add = true, change = true, remove = true, keepEdits = false } = options
    const held = new Set<unknown>(this.models)
    const listed = new Set<Record>()
    const added = new Map<unknown, Record>() // a list may name the same new record twice

    runInAction(() => {
      for (const item of items) {
        const id = this.idOf(item)
        const known = item instanceof Model && held.has(item) ? item : (this.byId(id) ?? added.get(id))
        if (!known) {
          if (!add) continue
          const record = this.toRecord(item)
          if (isId(id)) added.set(id, record)
          listed.add(record)
        } else {
          if (change && known !== item) {
            if (keepEdits) known.follow(attributesOf(item))
            else known.receive(attributesOf(item))
          }
          listed.add(known)
        }
      }
      const isLeaving = typeof remove === 'function' ? remove : () => remove
      this.hold([...new Set([...this.models.filter(record => !isLeaving(record)), ...listed])])
    })
    return [...listed]
  }

  /** Gives a created record its final attributes. A fetch may have brought the same record meanwhile. */
  private settle(record: Record, attributes: AttributesOf<Record>) {
    runInAction(() => {
      const others = this.models.filter(other => other !== record)
      record.receive(attributes)
      const twin = others.find(other => !record.isNew && other.id === record.id)
      if (twin) {
        twin.receive(attributes)
        this.hold(others)
      } else if (others.length === this.length) {
        this.hold([...others, record])
      }
    })
  }

  private hold(records: readonly Record[]) {
    for (const record of records) record.collection = this
    const isSame = records.length === this.length && records.every((record, at) => record === this.models[at])
    if (!isSame) runInAction(() => this.content.set(records))
  }

  private drop(leaving: unknown) {
    this.hold(this.models.filter(record => record !== leaving))
  }

  private toRecord(item: Item<Record>): Record {
    return item instanceof Model ? item : new (this.model())(item)
  }

  private idOf(item: Item<Record>): unknown {
    const primaryKey = this.primaryKey ?? primaryKeyOf(this.model())
    return item instanceof Model ? read(item, primaryKey) : Reflect.get(item, primaryKey)
  }

  private byId(id: unknown): Record | undefined {
    return isId(id) ? this.table().get(id)?.[0] : undefined
  }

  private candidates(test: Test<Record>): readonly Record[] {
    if (typeof test === 'function') return this.models
    const index = this.indexes?.find(name => name in test)
    if (index === undefined) return this.models
    const wanted = new Map<string, unknown>(Object.entries(test)).get(index)
    return this.table(index).get(wanted) ?? []
  }

  /** The records by an attribute; by their ids when none is given. */
  private table(attribute?: string): ReadonlyMap<unknown, Record[]> {
    let table = this.tables.get(attribute)
    if (!table) {
      // Kept alive, or every look-up outside of a rendering screen would build it anew.
      table = computed(() => this.group(attribute), { keepAlive: true })
      this.tables.set(attribute, table)
    }
    return table.get()
  }

  private group(attribute?: string) {
    const groups = new Map<unknown, Record[]>()
    for (const record of this.models) {
      const value = attribute === undefined ? record.id : read(record, attribute)
      const group = groups.get(value)
      if (group) group.push(record)
      else groups.set(value, [record])
    }
    return groups
  }
}

function matcher<Record extends Model<object>>(test: Test<Record>): (record: Record) => boolean {
  if (typeof test === 'function') return test
  const wanted = Object.entries(test)
  return record => wanted.every(([name, value]) => read(record, name) === value)
}
