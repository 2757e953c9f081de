import { toFileName } from './fileName'
import type { FileRecord, Files } from './types'

export type { FileRecord } from './types'

const files: Files = {
  async toUploadable({ uri, name, type }: FileRecord) {
    const content = await (await fetch(uri)).blob()
    return new File([content], name, { type: type ?? content.type })
  },
  isUploadable: (value: unknown) => value instanceof Blob,
  async saveFile(address, name) {
    const response = await fetch(address)
    if (!response.ok) throw new Error(`The file could not be loaded: ${response.status}`)
    // The part behind "#" is not used to find the copy; it carries the name, as a path's end does on a phone.
    return `${URL.createObjectURL(await response.blob())}#${encodeURIComponent(toFileName(name))}`
  },
}

export const { toUploadable, isUploadable, saveFile } = files
