/*
 * Wraps Expo's image and document pickers so that each answers with a list of plain file records,
 * empty when the person cancels. Pictures go through `toRecord`, which settles the name before
 * `toAddress` is called with it; documents bring their own name and take the same `toAddress`. The
 * libraries are imported only when a picker is called.
 */
import type { ImagePickerAsset } from 'expo-image-picker'

import type { FilePickers, PictureOptions } from './types'

const loadPictures = () => import('expo-image-picker')

/**
 * The caller's options come last, so they win over these.
 */
const completed = (options?: PictureOptions): PictureOptions => ({
  mediaTypes: ['images'],
  quality: 1,
  ...options,
})

export const lastPartOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1)

/** What the libraries offer on a phone and in a browser alike; `toAddress` says where their files lie. */
export function createPickers(
  toAddress = (uri: string, _name: string) => uri,
): Omit<FilePickers, 'prefersScanner' | 'scanPages'> {
  const toRecord = ({ uri, fileName, mimeType, fileSize }: ImagePickerAsset) => {
    const name = fileName || lastPartOf(uri)
    if (!name) throw new Error("This file doesn't have a name")
    return { uri: toAddress(uri, name), name, type: mimeType, size: fileSize }
  }
  return {
    async takePicture(options) {
      const { assets } = await (await loadPictures()).launchCameraAsync(completed(options))
      return (assets ?? []).slice(0, 1).map(toRecord)
    },
    async pickPictures(options) {
      const { assets } = await (await loadPictures()).launchImageLibraryAsync(completed(options))
      return (assets ?? []).map(toRecord)
    },
    async pickFiles({ allowsMultipleSelection: multiple = false } = {}) {
      const { getDocumentAsync } = await import('expo-document-picker')
      const { assets } = await getDocumentAsync({
        type: '*/*',
        multiple,
        base64: false,
        copyToCacheDirectory: false,
      })
      return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
        uri: toAddress(uri, name),
        name,
        type: mimeType,
        size,
      }))
    },
  }
}
