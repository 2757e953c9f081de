import type { ROUTES, Screens } from '@/core/navigation'
import { createSingleton } from '@/core/state'
import type { DocumentModel } from '@/data/stores/documents'
import type { CustomFieldValueModel } from '@/modules/custom_fields'

type FormParams = Screens[typeof ROUTES.documentEdit]

interface Written {
  /** What the form was told. */
  params: FormParams
  document: DocumentModel
  fields: readonly CustomFieldValueModel[]
  /** Ends when the platform has answered, or nobody waits for it any more. */
  saving?: Promise<void>
}

/** What somebody was writing about a document when its screen was taken away. */
class LostDocument {
  private written?: Written

  keep(written: Written) {
    this.written = written
  }

  reset() {
    this.written = undefined
  }

  /** For the form of the same document, or of the same picked file. */
  of({ documentId, fileUri }: FormParams): Written | undefined {
    const lost = this.written?.params
    return lost?.documentId === documentId && lost?.fileUri === fileUri ? this.written : undefined
  }

  /** How to open the form of a picked file again that has not been filed with all that was written. */
  async findUnfiled(): Promise<FormParams | undefined> {
    const { written } = this
    await written?.saving
    if (!written?.params.fileUri || written !== this.written) return undefined
    const { document, fields, params } = written
    return document.isNew || fields.some(field => field.hasChanges('value')) ? params : undefined
  }
}

export const lostDocument = createSingleton(LostDocument, { emptiedAtLogout: true })
