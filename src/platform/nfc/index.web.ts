import type { Nfc } from './types'

export const nfc: Nfc = { isSupported: async () => false }
