import { randomUUID } from 'expo-crypto'

import { transfer } from '../files/transfer'
import type { FileRecord } from '../files/types'

/**
 * Brings a file over that somebody has picked, as the access to it ends, into the folder that the picker would take. A
 * drive may have to load it first, for minutes. Only this library reads it to its end while everything else goes on: the
 * picker holds up the screen, Expo's older `copyAsync` every request, and for its newer `copy` a stream is an empty file.
 */
export async function copyPicked(file: FileRecord): Promise<FileRecord> {
  const { Directory, File, Paths } = await import('expo-file-system')
  const { default: blobUtil } = await import('react-native-blob-util')
  const folder = new Directory(Paths.cache, 'DocumentPicker')
  folder.create({ idempotent: true, intermediates: true })
  const [ending = ''] = /\.\w+$/.exec(file.name) ?? []
  const copy = new File(folder, randomUUID() + ending)
  try {
    await transfer(() => blobUtil.fs.cp(file.uri, copy.uri))
    return { ...file, uri: copy.uri }
  } catch (error) {
    if (copy.exists) copy.delete()
    throw error
  }
}
