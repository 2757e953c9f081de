import { Platform } from 'react-native'

import { nativeDevice } from '../nativeDevice'
import { copyPicked } from './copyPicked'
import { createPickers, lastPartOf } from './createPickers'
import type { FilePickers } from './types'

export type { PictureOptions } from './types'

const ANDROID_10 = 29
const ANDROID_13 = 33
const version = Number(Platform.Version)

const pickers = createPickers()

export const filePickers: FilePickers = {
  ...pickers,
  async pickFiles({ onChosen, ...options } = {}) {
    const files = await pickers.pickFiles(options)
    if (files.length > 0) onChosen?.()
    return Promise.all(files.map(copyPicked))
  },
  // Before Android 10, the plain camera is only for apps that may write all over the phone, and this one may not.
  prefersScanner: version >= ANDROID_13 || version < ANDROID_10,
  async scanPages({ isOnePage = false } = {}) {
    const pages = await nativeDevice?.scanPages(isOnePage)
    if (!pages) return pickers.takePicture() // a phone with little memory, or without the services that scan
    // Their names end in ".jpg", which is no media type.
    return pages.map(uri => ({ uri, name: lastPartOf(uri), type: 'image/jpeg' }))
  },
}
