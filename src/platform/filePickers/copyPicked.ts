import { randomUUID } from 'expo-crypto'

import { transfer } from '../files/transfer'
import type { FileRecord } from '../files/types'

/**
 * Copies a picked file into the folder that the picker itself would use, as the app may read the original only for a while.
 * A file on somebody's drive may have to be loaded first, for minutes. Only this library copies it whole and holds up
 * nothing else: the picker's own copy blocks the screen, Expo's older `copyAsync` every request, and its newer `copy` leaves
 * such a file empty.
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
