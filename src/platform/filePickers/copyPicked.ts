import { randomUUID } from 'expo-crypto'

import { transfer } from '../files/transfer'
import type { FileRecord } from '../files/types'

/**
 * Brings a file over that somebody has picked, as the access to it ends. The picker itself would do so too, but nothing
 * moves on the screen meanwhile, and a drive may have to load the file first. This is the folder that it would take.
 */
export async function copyPicked(file: FileRecord): Promise<FileRecord> {
  const { Directory, File, Paths } = await import('expo-file-system')
  const folder = new Directory(Paths.cache, 'DocumentPicker')
  folder.create({ idempotent: true, intermediates: true })
  const [ending = ''] = /\.\w+$/.exec(file.name) ?? []
  const copy = new File(folder, randomUUID() + ending)
  try {
    await transfer(async () => {
      await new File(file.uri).copy(copy)
      if (copy.size || file.size === 0) return
      // Some drives stream their files, which have no length then: of these, nothing was copied, without an error.
      const { copyAsync } = await import('expo-file-system/legacy')
      await copyAsync({ from: file.uri, to: copy.uri })
    })
    return { ...file, uri: copy.uri }
  } catch (error) {
    if (copy.exists) copy.delete()
    throw error
  }
}
