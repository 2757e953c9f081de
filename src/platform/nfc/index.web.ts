import type { Nfc } from './types'

export const nfc = { isSupported: async () => false } satisfies Nfc
