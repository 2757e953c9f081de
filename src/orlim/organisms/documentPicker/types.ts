import type { StatusBarStyle } from 'react-native'

import type { FileRecord } from '@/platform/files'
import type { PictureOptions } from '@/platform/filePickers'

export interface PickedFile extends FileRecord {
  /** Taken just now, by scanner or camera. */
  scanned?: true
}

/** An entry without a text is left out. */
interface Source {
  selectorCopy?: string
  /** The list is empty when a camera was closed without a picture, or no chosen file may be uploaded. */
  onSelectFiles: (files: PickedFile[]) => void
  allowsMultipleSelection?: boolean
}

interface ImageAction {
  selectorCopy?: string
  action: () => void
}

export interface DocumentPickerOptions {
  cameraPicker?: Source & {
    /** Asks for the camera again once it was refused; without it, nothing shows. */
    permissionCopy?: string
    /** Takes papers with the scanner also where a plain camera is usual. */
    scanMode?: boolean
    /** For whoever takes one file: the scanner offers no further page, which would be lost. */
    isOnePage?: boolean
  }
  cameraPickerOptions?: PictureOptions
  imagePicker?: Source
  imagePickerOptions?: PictureOptions
  filePicker?: Source
  /** For a picture that is there already. */
  seeImage?: ImageAction
  removeImage?: ImageAction
  cancelCopy?: string
  /** Of the screen that picks; the library changes it. */
  originalBarStyle?: StatusBarStyle
  /** The picking has ended, with files or without. It may be told several times: every accepted file does it. */
  onClose?: () => void
}
