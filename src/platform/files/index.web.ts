/*
 * Keeps saved files as blobs in the page's memory, each under an object URL that `copies`
 * remembers until `deleteSavedFiles` revokes it.
 */
import { toFileName, withName } from './fileName'
import { transfer } from './transfer'
import type { FileRecord, Files } from './types'

export { LONGEST_TRANSFER } from './transfer'
export type { FileRecord } from './types'

let copies = new Set<string>()

const files: Files = {
  async toUploadable({ uri, name, type }: FileRecord) {
    const content = await (await fetch(uri)).blob()
    return new File([content], name, { type: type ?? content.type })
  },
  isUploadable: (value: unknown) => value instanceof Blob,
  async saveFile(address, name) {
    // The set itself is the mark of ownership: a deletion during the download puts a new one in
    // its place, and the comparison below then fails before any address is made.
    const owned = copies
    const content = await transfer(async signal => {
      const response = await fetch(address, { signal })
      if (!response.ok) throw new Error(`The file could not be loaded: ${response.status}`)
      return response.blob()
    })
    if (owned !== copies) throw new Error('Whoever asked for the file has left')
    // The set keeps the bare address for revoking; the caller's has the name behind "#".
    const copy = URL.createObjectURL(content)
    copies.add(copy)
    return withName(copy, toFileName(name))
  },
  async deleteSavedFiles() {
    const outdated = copies
    copies = new Set()
    outdated.forEach(copy => URL.revokeObjectURL(copy))
  },
}

export const { toUploadable, isUploadable, saveFile, deleteSavedFiles } = files
