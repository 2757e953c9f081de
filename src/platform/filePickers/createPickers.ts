import type { ImagePickerAsset } from 'expo-image-picker'

import type { FilePickers, PictureOptions } from './types'

const loadPictures = () => import('expo-image-picker')

const completed = (options?: PictureOptions): PictureOptions => ({
  mediaTypes: ['images'],
  quality: 1,
  ...options,
})

/** What the libraries offer on a phone and in a browser alike; only there do pictures keep a name. */
export function createPickers(
  nameOf: (picture: ImagePickerAsset) => string | null | undefined,
): Omit<FilePickers, 'prefersScanner' | 'scanPages'> {
  const toRecord = (picture: ImagePickerAsset) => {
    const name = nameOf(picture)
    if (!name) throw new Error("This file doesn't have a name")
    return { uri: picture.uri, name, type: picture.mimeType ?? picture.type }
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
      const { assets } = await getDocumentAsync({ type: '*/*', multiple, base64: false })
      return (assets ?? []).map(({ uri, name, mimeType }) => ({ uri, name, type: mimeType }))
    },
  }
}
