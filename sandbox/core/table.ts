export interface Identified {
  id: number
}

/** Records of one kind by id, in the order in which they came. */
export class Table<T extends Identified> {
  private records = new Map<number, T>()

  /** Each kind counts from a number of its own, so that the id of another kind finds nothing instead of a stranger. */
  constructor(private nextId: number) {}

  add(attributes: Omit<T, 'id'>): T {
    const record = { id: this.nextId++, ...attributes } as T
    this.records.set(record.id, record)
    return record
  }

  get(id: number | null | undefined): T | undefined {
    return id === null || id === undefined ? undefined : this.records.get(id)
  }

  get all(): T[] {
    return [...this.records.values()]
  }

  find(matches: (record: T) => boolean): T | undefined {
    return this.all.find(matches)
  }

  filter(matches: (record: T) => boolean): T[] {
    return this.all.filter(matches)
  }

  remove(id: number): boolean {
    return this.records.delete(id)
  }
}
