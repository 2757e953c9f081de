import type { ImagePickerOptions } from 'expo-image-picker'

import type { FileRecord } from '../files/types'

export type PictureOptions = ImagePickerOptions

/** The system's own screens for choosing files. An empty list says that somebody closed them without a choice. */
export interface FilePickers {
  /** Whether papers are photographed with the scanner, which cuts and straightens them, even if nobody asks for it. */
  prefersScanner: boolean
  scanPages(options?: { isOnePage?: boolean }): Promise<FileRecord[]>
  takePicture(options?: PictureOptions): Promise<FileRecord[]>
  pickPictures(options?: PictureOptions): Promise<FileRecord[]>
  pickFiles(options?: { allowsMultipleSelection?: boolean }): Promise<FileRecord[]>
}
