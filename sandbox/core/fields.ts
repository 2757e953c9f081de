/** A file that came in a multipart request. */
export interface UploadedFile {
  filename: string
  contentType: string
  bytes: Buffer
}

export const isUploadedFile = (value: unknown): value is UploadedFile =>
  typeof value === 'object' && value !== null && 'bytes' in value && Buffer.isBuffer(value.bytes)

export type Values = Record<string, unknown>

export const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !Buffer.isBuffer(value)

/**
 * What a caller sent, read by type: in a query everything is text, in a JSON body a number is a number, and a
 * handler should not have to know which of the two it got.
 */
export class Fields {
  constructor(readonly values: Values = {}) {}

  has(name: string) {
    return this.values[name] !== undefined
  }

  text(name: string): string | undefined {
    const value = this.values[name]
    return typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined
  }

  number(name: string): number | undefined {
    const value = this.values[name]
    if (typeof value === 'number') return value
    return typeof value === 'string' && value.trim() !== '' && !Number.isNaN(Number(value))
      ? Number(value)
      : undefined
  }

  flag(name: string): boolean | undefined {
    const value = this.values[name]
    if (typeof value === 'boolean') return value
    return value === 'true' || value === '1' ? true : value === 'false' || value === '0' ? false : undefined
  }

  /** A list, also when it came as a single value; undefined when nothing was sent. */
  list(name: string): unknown[] | undefined {
    const value = this.values[name]
    if (value === undefined || value === null) return undefined
    return Array.isArray(value) ? value : [value]
  }

  numbers(name: string): number[] | undefined {
    return this.list(name)?.map(Number).filter(Number.isFinite)
  }

  texts(name: string): string[] | undefined {
    return this.list(name)?.map(String)
  }

  file(name: string): UploadedFile | undefined {
    const value = this.values[name]
    return isUploadedFile(value) ? value : undefined
  }

  inner(name: string): Fields {
    const value = this.values[name]
    return new Fields(isRecord(value) ? value : {})
  }
}

/**
 * Puts `filters[channel]`, `ids[]` and `items[0][name]` where they belong. Plain objects without a prototype,
 * so that a key like `__proto__` is a key like any other.
 */
export function nest(entries: Iterable<[string, unknown]>): Values {
  const root: Values = Object.create(null)
  for (const [key, value] of entries) {
    const path = [
      key.replace(/\[.*$/, ''),
      ...[...key.matchAll(/\[([^\]]*)\]/g)].map(match => match[1] ?? ''),
    ]
    place(root, path, value)
  }
  return listsWhereIndexed(root) as Values
}

function place(target: Values, [name = '', ...rest]: string[], value: unknown) {
  if (rest.length === 0) {
    target[name] = value
  } else if (rest[0] === '' && rest.length === 1) {
    const list = target[name]
    target[name] = Array.isArray(list) ? [...list, value] : [value]
  } else {
    const inner: Values = isRecord(target[name]) ? target[name] : Object.create(null)
    target[name] = inner
    place(inner, rest, value)
  }
}

function listsWhereIndexed(value: unknown): unknown {
  if (!isRecord(value) || isUploadedFile(value)) return value
  const entries = Object.entries(value)
  if (entries.length > 0 && entries.every(([key], index) => key === String(index))) {
    return entries.map(([, item]) => listsWhereIndexed(item))
  }
  for (const [key, item] of entries) value[key] = listsWhereIndexed(item)
  return value
}
