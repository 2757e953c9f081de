import { toFileName } from './fileName'
import { transfer } from './transfer'
import type { FileRecord, Files } from './types'

export { LONGEST_TRANSFER } from './transfer'
export type { FileRecord } from './types'

const uploadables = new WeakSet<object>()

/**
 * Where the libraries leave papers and pictures of whoever is signed in: picked, photographed and scanned ones. React
 * Native kept the platform's answers in the last one, when this app was older.
 */
const LEFTOVERS = ['DocumentPicker', 'ImagePicker', 'mlkit_docscan_ui_client', 'http-cache']

async function openFolders() {
  const { Directory, File, Paths } = await import('expo-file-system')
  return {
    Directory,
    File,
    copies: new Directory(Paths.document, 'copies'),
    leftovers: LEFTOVERS.map(name => new Directory(Paths.cache, name)),
  }
}

let clearing: Promise<void> = Promise.resolve()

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
    const owner = clearing
    await owner
    const { Directory, File, copies } = await openFolders()
    const folder = new Directory(copies, String(Date.now())) // its own: other apps are told the file's name, as it is
    folder.create({ idempotent: true, intermediates: true })
    const copy = await transfer(signal =>
      File.downloadFileAsync(address, new File(folder, toFileName(name)), { idempotent: true, signal }),
    )
    if (owner === clearing) return copy.uri
    if (folder.exists) folder.delete()
    throw new Error('Whoever asked for the file has left')
  },
  deleteSavedFiles() {
    const clear = async () => {
      const { copies, leftovers } = await openFolders()
      for (const folder of [copies, ...leftovers]) if (folder.exists) folder.delete()
    }
    const cleared = clearing.then(clear)
    clearing = cleared.catch(() => {}) // the next copy can be made all the same
    return cleared
  },
}

export const { toUploadable, isUploadable, saveFile, deleteSavedFiles } = files
