import type { SecureStorageOptions } from '@/platform/secureStorage'

import { defaultOptions } from './primitives'

/**
 * A copy in memory of something that every request needs: to decrypt it takes longer than to send the request. Whoever
 * writes the value or removes it tells the copy, before the store: no request may go out with the last person's.
 */
export function remember<Value>(read: (options: SecureStorageOptions) => Promise<Value>) {
  const copies = new Map<string | undefined, Promise<Value>>() // demo mode has values of its own
  return {
    get: (options = defaultOptions()): Promise<Value> => {
      const copy = copies.get(options.service) ?? read(options)
      copies.set(options.service, copy)
      return copy
    },
    set: (value: Value, options = defaultOptions()) =>
      void copies.set(options.service, Promise.resolve(value)),
  }
}
