import { toFileName } from './fileName'
import type { FileRecord, Files } from './types'

export type { FileRecord } from './types'

const uploadables = new WeakSet<object>()

const files: Files = {
  async toUploadable({ uri, name, type }: FileRecord) {
    const { File } = await import('expo-file-system')
    const file = new File(uri)
    // The copy that a picker makes has a name and sometimes a type of its own; the person's are sent.
    Object.defineProperty(file, 'name', { value: name })
    if (type) Object.defineProperty(file, 'type', { value: type })
    uploadables.add(file)
    return file
  },
  isUploadable: (value: unknown) => typeof value === 'object' && value !== null && uploadables.has(value),
  async saveFile(address, name) {
    const { File, Paths } = await import('expo-file-system')
    const copy = new File(Paths.document, toFileName(name))
    return (await File.downloadFileAsync(address, copy, { idempotent: true })).uri
  },
}

export const { toUploadable, isUploadable, saveFile } = files
