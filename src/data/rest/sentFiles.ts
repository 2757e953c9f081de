import { isFile } from '@/data/http'

import { isSameValue } from './TrackedAttributes'

/** Each pick gives a file another address, so it is known by name and size. Without a size, only the address is left. */
const describe = (value: unknown): unknown => {
  if (!isFile(value)) return value
  const { uri, name, size } = value
  return size ? { name, size } : { uri, name }
}

/** What was sent, with each file as it can be known again. */
export const describeSent = (sent: object): object =>
  Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, describe(value)]))

/** Whether two attributes say the same, also where a file was picked or named anew. */
export const isSameSent = (one: unknown, other: unknown): boolean =>
  isSameValue(describe(one), describe(other)) || (isFile(one) && isFile(other) && one.uri === other.uri)
