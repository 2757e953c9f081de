import { withName } from '../files/fileName'
import { createPickers } from './createPickers'
import type { FilePickers } from './types'

export type { PictureOptions } from './types'

const pickers = createPickers(withName)

/** No browser scans papers: its camera takes the scanner's place. */
export const filePickers: FilePickers = {
  ...pickers,
  prefersScanner: false,
  scanPages: () => pickers.takePicture(),
}
