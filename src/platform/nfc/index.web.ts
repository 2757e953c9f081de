import type { Nfc } from './types'

export const nfc = {
  isSupported: async () => 'NDEFReader' in window,
} satisfies Nfc
