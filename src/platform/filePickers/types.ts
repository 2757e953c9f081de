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
  /** A file on somebody's drive may have to be loaded first: `onChosen` tells when that begins. */
  pickFiles(options?: { allowsMultipleSelection?: boolean; onChosen?: () => void }): Promise<FileRecord[]>
}
