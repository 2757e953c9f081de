import type { DocumentSpace } from '@/data/stores/documents'
import type { ChoiceParams } from '@/modules/custom_fields'

/** The form and its two pickers hand these to each other. */
export interface EditParams extends ChoiceParams {
  /** Of a document that is there already. */
  documentId?: number
  /** Of a file that was just picked. */
  fileUri?: string
  fileName?: string
  fileSize?: number | null
  /** Null for none; absent as long as nobody has chosen one. */
  folderId?: number | null
  space?: DocumentSpace
  /** The level at which the folders are shown; null for the top. */
  parentFolderId?: number | null
}
