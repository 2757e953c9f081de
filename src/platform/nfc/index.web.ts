/*
 * Plays an NFC reader from the browser's device state: a reading waits until that state holds a
 * tag, or until it is given up.
 */
import { getDevice, onDeviceChange } from '../device/browserDevice'
import type { Nfc, NfcTag } from './types'

let giveUp = () => {}

export const nfc = {
  isSupported: async () => getDevice().nfc.isSupported,
  readTag: () =>
    new Promise<NfcTag>((resolve, reject) => {
      // A new reading rejects the one before, so at most one waits. After a finished reading this
      // changes nothing, as a settled promise ignores it.
      giveUp()
      const look = () => {
        const { tag } = getDevice().nfc
        if (!tag) return
        end()
        resolve(tag)
      }
      const end = onDeviceChange(look)
      giveUp = () => {
        end()
        reject(new Error('Nobody waits for a tag any more'))
      }
      // The tag may be there already, and then no change would tell of it.
      look()
    }),
  stopReading: async () => giveUp(),
} satisfies Nfc
