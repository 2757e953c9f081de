import { t } from '@/core/i18n'
import { Model } from '@/data/rest'

import { FileStatus, LocalAttachment, RemoteAttachment, type DocumentFile, type StoredFile } from '../files'

/** Who signs receipts, by the country of the company. */
export const SignableOrganizationPerCountry = { es: 'aeat', fr: 'urssaf' } as const

export interface SignedDocumentAttributes {
  id: number
  /** The pictures to be signed. */
  images: DocumentFile[]
  signed_for_organization: string
  access_token: string
  /** Missing, or without an address, while it is being signed. */
  file: Partial<StoredFile> | LocalAttachment | null
  original_files: StoredFile[]
  status: number
}

const displayName = () => `${t('screens.expenses.signed_document')}.pdf`

/** Pictures of receipts, made into one PDF that a tax agency takes in place of the paper. */
export class SignedDocument extends Model<SignedDocumentAttributes> {
  static urlRoot = '/expenses/signed_documents'

  /** What a list shows while the pictures are on their way. */
  static placeHolderSignedDocument(): SignedDocument {
    const file = new LocalAttachment({ uri: 'file://signed_document.pdf', name: displayName() })
    return new SignedDocument({ status: FileStatus.UPLOADING, file })
  }

  get file(): LocalAttachment | RemoteAttachment {
    const file = this.get('file')
    return file instanceof LocalAttachment ? file : new RemoteAttachment({ ...file, filename: displayName() })
  }

  /** Whatever the platform says, there is nothing to show until the signed file has an address. */
  get status(): number {
    return this.file.resource ? (this.get('status') ?? FileStatus.SIGNED) : FileStatus.PROCESSING
  }
}
